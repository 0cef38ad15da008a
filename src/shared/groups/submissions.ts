/*
 * Describes joining a group for the outbox: `send` makes the request, and `verify` finds out from
 * the group's details whether it took effect.
 */
import { run } from '#/core/operations/run';
import { submission } from '#/core/outbox/submission';
import { successMessage } from '#/messages/successMessage';
import { text } from '#/messages/text';
import { fetchGroupDetails, joinGroup, publishMembershipChange } from '#/models/groups/operations';

interface JoinRequest {
  readonly groupId: string;
  readonly groupName: string;
  /** The user's status in the group before the request. */
  readonly joinedAs: string;
}

export const groupJoin = submission({
  kind: 'joining a group',
  dedupeKey: ({ groupId }) => groupId,
  name: ({ groupName }) => `${text('join_group')}: ${groupName}`,
  send: async ({ groupId }: JoinRequest) => {
    const { message } = await run(joinGroup, groupId);
    return { message };
  },
  verify: async ({ groupId, joinedAs }) => {
    const { loggedInUserType: currentStatus } = await run(fetchGroupDetails, groupId);
    // A missing or unchanged status doesn't show that the request arrived. Any other status counts
    // as success, and only then is the change published.
    if (!currentStatus || currentStatus === joinedAs) return undefined;
    publishMembershipChange(groupId);
    return successMessage();
  },
  isIdempotent: true,
});
