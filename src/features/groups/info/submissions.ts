/*
 * Describes leaving a group as a submission that is deduplicated by the group id, and that can be
 * verified afterwards by asking whether the user is still a member.
 */
import { run } from '#/core/operations/run';
import { submission } from '#/core/outbox/submission';
import { text } from '#/messages/text';
import { isGroupMember } from '#/models/groups/groupMembership';
import { fetchGroup, leaveGroup, publishMembershipChange } from '#/models/groups/operations';

interface GroupDeparture {
  readonly groupId: string;
  readonly groupName: string;
}

const departureResult = () => ({ message: text('group_leave_msg') });

export const groupExit = submission({
  kind: 'leaving a group',
  dedupeKey: ({ groupId }) => groupId,
  name: ({ groupName }) => `${text('leave_group')}: ${groupName}`,
  send: async ({ groupId }: GroupDeparture) => {
    await run(leaveGroup, groupId);
    return departureResult();
  },
  // Returns undefined while the user is still a member. If they are gone, it publishes the
  // membership change and gives the same result as send.
  verify: async ({ groupId }) => {
    if (isGroupMember(await run(fetchGroup, groupId))) return undefined;
    publishMembershipChange(groupId);
    return departureResult();
  },
  isIdempotent: true,
});
