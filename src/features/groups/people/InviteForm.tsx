import { useChange } from '#/core/changes/useChange';
import { useDraftState } from '#/core/changes/useDraft';
import { useSearchText } from '#/core/state/useSearchText';
import { text } from '#/messages/text';
import type { GroupInfoDetailsEntity } from '#/models/groups/records';
import { isGroupAdmin } from '#/models/groups/standing';
import type { PageProps } from '#/navigation/pages/pageTable';
import { tellAndClose } from '#/navigation/tellAndClose';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { BarButton } from '#/views/frame/BarButton';
import { CancelBar } from '#/views/frame/CancelBar';
import { SearchField } from '#/views/input/SearchField';
import { NoPageAccessView } from '#/views/small/NoPageAccessView';
import { NoRightNote } from '#/views/small/NoRightNote';
import { ColleagueList } from './ColleagueList';
import { type Invitee, inviting } from './changes';
import styles from './InviteForm.module.css';

interface InviteFormProps extends Pick<PageProps<'inviteMembersSheet'>, 'close'> {
  readonly group: GroupInfoDetailsEntity;
}

/** Who is no admin any more can still read and copy whom they have chosen. A link may lead anybody here. */
export function InviteForm({ group, close }: InviteFormProps) {
  const { groupId, groupName } = group;
  const none: readonly Invitee[] = [];
  const [people, setPeople, draft] = useDraftState(`invitation to ${groupId}`, none);
  const [invite, isInviting] = useChange(inviting, {
    draft,
    done: tellAndClose(() => close(true)),
  });
  useLeaveQuestion(people.length > 0 && !isInviting);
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
                isRunning={isInviting}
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
          chosen={people}
          onChange={setPeople}
          isClosed={isInviting}
        />
      ) : (
        <>
          <NoRightNote />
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
