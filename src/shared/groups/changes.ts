/*
 * Describes joining a group as a change that can be sent and, separately, checked against the
 * service by comparing the user's status.
 */
import { change } from '#/core/changes/change';
import { run } from '#/core/operations/run';
import { arrived } from '#/messages/arrived';
import { text } from '#/messages/text';
import { fetchGroupDetails, joinGroup, membershipChanged } from '#/models/groups/operations';

interface Joining {
  readonly groupId: string;
  readonly groupName: string;
  /** What the service has called them so far. */
  readonly joinedAs: string;
}

export const joining = change({
  kind: 'joining a group',
  thing: ({ groupId }) => groupId,
  name: ({ groupName }) => `${text('join_group')}: ${groupName}`,
  send: async ({ groupId }: Joining) => {
    const { message } = await run(joinGroup, groupId);
    return { message };
  },
  verify: async ({ groupId, joinedAs }) => {
    const { loggedInUserType: isNow } = await run(fetchGroupDetails, groupId);
    // An absent or equal status proves nothing. If `joinedAs` was `notmember` and the service now
    // says `request_to_join`, the request has arrived.
    if (!isNow || isNow === joinedAs) return undefined;
    membershipChanged(groupId);
    return arrived();
  },
  isSameTwice: true,
});
