import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { run } from '#/core/operations/run';
import { inOnePage } from '#/core/paging/inOnePage';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useKeptState } from '#/core/session/useKept';
import { useSearchText } from '#/core/state/useSearchText';
import { useWork } from '#/core/state/useWork';
import { text } from '#/messages/text';
import { addMembers, fetchGroupMembers, searchEmployeesToInvite } from '#/models/groups/operations';
import { appNavigator } from '#/navigation/appNavigator';
import type { PageProps } from '#/navigation/pages/pageTable';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { Magnifier } from '#/views/art/Magnifier';
import { SearchField } from '#/views/input/SearchField';
import { WorkButton } from '#/views/input/WorkButton';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { EmptyState } from '#/views/loading/EmptyState';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { ColleagueChoice } from './ColleagueChoice';
import styles from './InviteForm.module.css';

export function InviteForm({ groupId, close }: PageProps<'inviteMembersSheet'>) {
  const search = useSearchText(3);
  const [fetchOutsiders] = useState(() => outsidersOf(groupId));
  const colleagues = usePagedQuery(fetchOutsiders, search.term, {
    idOf: ({ employeeUserId }) => employeeUserId,
  });
  const draft = `invitation to ${groupId}`;
  const [chosen, setChosen] = useKeptState<readonly number[]>(draft, []);
  const sendInvitation = async () => {
    await run(addMembers, { groupId, groupMembers: chosen.join() });
    appNavigator().showToast(text('users_added_to_group_successfully'));
    close(true);
  };
  const [invite, isInviting] = useWork(sendInvitation, { draft });
  useLeaveQuestion(chosen.length > 0 && !isInviting);

  const toggle = (id: number) =>
    setChosen(chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id]);
  return (
    <>
      <header className={styles.head}>
        <div className={styles.bar}>
          <IonButton fill="clear" onClick={() => close()}>
            {text('cancel')}
          </IonButton>
          <h2 className={styles.title}>{text('invite_members')}</h2>
          <WorkButton
            isRunning={isInviting}
            disabled={chosen.length === 0}
            onClick={() => invite()}
          >
            {text('invite')}
            {chosen.length > 0 && ` (${chosen.length})`}
          </WorkButton>
        </div>
        <SearchField search={search} hint={text('search_employee_here')} />
      </header>
      <div className={styles.colleagues} inert={isInviting}>
        <AppPagedListView
          pagination={colleagues}
          keyOf={({ employeeUserId }) => employeeUserId}
          loading={<LoadingPlaceholderList tile="avatarAndLine" count={10} />}
          empty={
            <EmptyState
              picture={<Magnifier />}
              message={`${text('no_result_with_name')}${search.term}`}
            />
          }
        >
          {(colleague) => (
            <ColleagueChoice
              colleague={colleague}
              isChosen={chosen.includes(colleague.employeeUserId)}
              onToggle={() => toggle(colleague.employeeUserId)}
            />
          )}
        </AppPagedListView>
      </div>
    </>
  );
}

/** Of a large group's members only those who show first are left out: the service knows the others. */
function outsidersOf(groupId: string) {
  let members: readonly number[] | undefined;
  return inOnePage(async (searchTerm: string) => {
    const firstPage = { input: groupId, offset: 0, page: 0 };
    members ??= (await run(fetchGroupMembers, firstPage)).map(({ id }) => id);
    return run(searchEmployeesToInvite, { searchTerm, excludedIds: members });
  });
}
