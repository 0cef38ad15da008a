import { personRemoveOutline, shieldCheckmarkOutline, shieldOutline } from 'ionicons/icons';
import type { AppException } from '#/core/failures/appException';
import { OutcomeUnknownException } from '#/core/failures/outcomeUnknownException';
import { run } from '#/core/operations/run';
import type { PaginationHelper } from '#/core/paging/paginationHelper';
import { useAsyncAction } from '#/core/state/useAsyncAction';
import { text } from '#/messages/text';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { makeAdmin, removeMember, revokeAdmin } from '#/models/groups/operations';
import type { GroupMemberDetailsEntity } from '#/models/groups/records';
import { appNavigator } from '#/navigation/appNavigator';
import { chooseOption } from '#/navigation/chooseOption';

type Member = GroupMemberDetailsEntity;

const promoteOption = { label: 'add_as_admin', icon: shieldCheckmarkOutline } as const;
const demoteOption = { label: 'remove_as_admin', icon: shieldOutline } as const;
const removeOption = { label: 'remove_from_group', icon: personRemoveOutline } as const;

/** Returns a function that lets an admin choose an action for a member, and runs it. */
export function useMemberActions(groupId: string, members: PaginationHelper<Member, string>) {
  const setAdmin = async ({ id }: Member, isAdmin: boolean) => {
    const member = { groupId, memberId: String(id) };
    const { message } = await (isAdmin ? run(makeAdmin, member) : run(revokeAdmin, member));
    const change = { type: isAdmin ? 'admin' : 'member', isAdmin: Number(isAdmin) };
    // New admins move to the top of the loaded members.
    members.change(member.memberId, (member) => member.copyWith(change), { mayMove: true });
    appNavigator().showToast(message);
  };
  const remove = async ({ id }: Member) => {
    const member = { groupId, memberId: String(id) };
    await run(removeMember, member);
    members.remove(member.memberId);
    appNavigator().showToast(text('user_removal_msg'));
  };
  const action = (
    member: Member,
    action: typeof promoteOption | typeof demoteOption | typeof removeOption,
  ) => (action === removeOption ? remove(member) : setAdmin(member, action === promoteOption));
  // Refetch the members. Another admin may have changed them, or the response was lost.
  const onError = (failure: AppException) => {
    // After a rejection, the operation has already refetched the group.
    if (failure instanceof OutcomeUnknownException) groupUpdates.reload(groupId);
    return members.refetch();
  };
  const [start] = useAsyncAction(action, { showLoading: true, onError });

  return async (member: Member) => {
    const isAdmin = member.type === 'admin';
    const action = await chooseOption(
      [isAdmin ? demoteOption : promoteOption, removeOption],
      member.name,
    );
    if (action) await start(member, action);
  };
}
