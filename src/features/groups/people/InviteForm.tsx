import { useDraftState } from '#/core/outbox/useDraft';
import { useSubmission } from '#/core/outbox/useSubmission';
import { useSearchText } from '#/core/state/useSearchText';
import { text } from '#/messages/text';
import { isGroupAdmin } from '#/models/groups/groupMembership';
import type { GroupInfoDetailsEntity } from '#/models/groups/records';
import type { PageProps } from '#/navigation/pages/pageTable';
import { showMessageAndClose } from '#/navigation/showMessageAndClose';
import { useLeaveGuard } from '#/navigation/useLeaveGuard';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { BarButton } from '#/views/frame/BarButton';
import { CancelBar } from '#/views/frame/CancelBar';
import { SearchField } from '#/views/input/SearchField';
import { MissingPermissionNote } from '#/views/small/MissingPermissionNote';
import { NoPageAccessView } from '#/views/small/NoPageAccessView';
import { ColleagueList } from './ColleagueList';
import styles from './InviteForm.module.css';
import { groupInvitation, type Invitee } from './submissions';

interface InviteFormProps extends Pick<PageProps<'inviteMembersSheet'>, 'close'> {
  readonly group: GroupInfoDetailsEntity;
}

/**
 * Former admins can still read and copy the names that they have selected. Others, who can open this form
 * by a link, have no access.
 */
export function InviteForm({ group, close }: InviteFormProps) {
  const { groupId, groupName } = group;
  const noInvitees: readonly Invitee[] = [];
  const [people, setPeople, draft] = useDraftState(`invitation to ${groupId}`, noInvitees);
  const [invite, isInviting] = useSubmission(groupInvitation, {
    draft,
    onSuccess: showMessageAndClose(() => close(true)),
  });
  useLeaveGuard(people.length > 0 && !isInviting);
  const search = useSearchText(3);

  const isAdmin = isGroupAdmin(group);
  if (!isAdmin && people.length === 0) return <NoPageAccessView />;
  return (
    <AppScaffold
      topBar={
        <>
          <CancelBar
            title={text('invite_members')}
            onCancel={() => close()}
            action={
              <BarButton
                isLoading={isInviting}
                disabled={people.length === 0 || !isAdmin}
                onClick={() => invite({ groupId, groupName, people })}
              >
                {text('invite')}
                {people.length > 0 && ` (${people.length})`}
              </BarButton>
            }
          />
          {isAdmin && (
            <div className={styles.search}>
              <SearchField search={search} hint={text('search_employee_here')} />
            </div>
          )}
        </>
      }
    >
      {isAdmin ? (
        <ColleagueList
          groupId={groupId}
          searchTerm={search.term}
          selectedInvitees={people}
          onChange={setPeople}
          isDisabled={isInviting}
        />
      ) : (
        <>
          <MissingPermissionNote />
          <ul className={styles.people}>
            {people.map(({ id, name }) => (
              <li key={id}>
                <bdi>{name}</bdi>
              </li>
            ))}
          </ul>
        </>
      )}
    </AppScaffold>
  );
}
