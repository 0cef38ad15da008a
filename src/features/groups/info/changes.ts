/*
 * Describes leaving a group as a change that is keyed by the group id, and whose success can be
 * checked by loading the group again.
 */
import { change } from '#/core/changes/change';
import { run } from '#/core/operations/run';
import { text } from '#/messages/text';
import { fetchGroup, leaveGroup, membershipChanged } from '#/models/groups/operations';
import { isGroupMember } from '#/models/groups/standing';

interface Leaving {
  readonly groupId: string;
  readonly groupName: string;
}

const left = () => ({ message: text('group_leave_msg') });

export const leaving = change({
  kind: 'leaving a group',
  thing: ({ groupId }) => groupId,
  name: ({ groupName }) => `${text('leave_group')}: ${groupName}`,
  send: async ({ groupId }: Leaving) => {
    await run(leaveGroup, groupId);
    return left();
  },
  // Still being a member means that the change hasn't taken effect, hence undefined. Otherwise the
  // membership change is announced here.
  verify: async ({ groupId }) => {
    if (isGroupMember(await run(fetchGroup, groupId))) return undefined;
    membershipChanged(groupId);
    return left();
  },
  isSameTwice: true,
});
