import { useState } from 'react';
import { fullName } from '#/core/format/fullName';
import { run } from '#/core/operations/run';
import { asSinglePage } from '#/core/paging/asSinglePage';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { text } from '#/messages/text';
import { fetchGroupMembers, searchEmployeesToInvite } from '#/models/groups/operations';
import type { UsersDetailEntity } from '#/models/groups/records';
import { ChoiceRow } from '#/shared/pick/ChoiceRow';
import { Magnifier } from '#/views/art/Magnifier';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { EmptyState } from '#/views/loading/EmptyState';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import type { Invitee } from './submissions';

interface ColleagueListProps {
  readonly groupId: string;
  readonly searchTerm: string;
  readonly selectedInvitees: readonly Invitee[];
  readonly onChange: (selectedInvitees: readonly Invitee[]) => void;
  readonly isDisabled: boolean;
}

export function ColleagueList(props: ColleagueListProps) {
  const { groupId, searchTerm, selectedInvitees, onChange, isDisabled } = props;
  const [searchNonMembers] = useState(() => createNonMemberSearch(groupId));
  const colleagues = usePagedQuery(searchNonMembers, searchTerm, {
    idOf: ({ employeeUserId }) => employeeUserId,
  });
  const isChosen = (colleague: UsersDetailEntity) =>
    selectedInvitees.some(({ id }) => id === colleague.employeeUserId);
  const toggleColleague = (colleague: UsersDetailEntity) => {
    const id = colleague.employeeUserId;
    const otherInvitees = selectedInvitees.filter((invitee) => invitee.id !== id);
    onChange(
      isChosen(colleague) ? otherInvitees : [...otherInvitees, { id, name: fullName(colleague) }],
    );
  };
  return (
    <div inert={isDisabled}>
      <AppPagedListView
        pagination={colleagues}
        loading={<LoadingPlaceholderList tile="avatarAndLine" count={10} />}
        empty={
          <EmptyState
            picture={<Magnifier />}
            message={`${text('no_result_with_name')}${searchTerm}`}
          />
        }
      >
        {(colleague) => (
          <ChoiceRow
            picture={colleague.profileImageDp}
            name={fullName(colleague)}
            detail={colleague.employeeEmail}
            isChosen={isChosen(colleague)}
            onChoose={() => toggleColleague(colleague)}
          />
        )}
      </AppPagedListView>
    </div>
  );
}

/**
 * Searches colleagues who aren't members yet. In large groups, later pages of members aren't excluded.
 * Inviting them again has no effect.
 */
function createNonMemberSearch(groupId: string) {
  let members: readonly number[] | undefined;
  return asSinglePage(async (searchTerm: string) => {
    const firstPage = { input: groupId, offset: 0, page: 0 };
    members ??= (await run(fetchGroupMembers, firstPage)).map(({ id }) => id);
    return run(searchEmployeesToInvite, { searchTerm, excludedIds: members });
  });
}
