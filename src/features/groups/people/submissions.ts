import { requireContent } from '#/core/operations/requireContent';
import { run } from '#/core/operations/run';
import { submission } from '#/core/outbox/submission';
import { text } from '#/messages/text';
import {
  addMembers,
  approveOrRejectRequest,
  fetchPendingUsers,
  publishNewMembers,
} from '#/models/groups/operations';

export interface Invitee {
  readonly id: number;
  readonly name: string;
}

interface Invitation {
  readonly groupId: string;
  readonly groupName: string;
  readonly people: readonly Invitee[];
}

const joinIds = ({ people }: Invitation) => people.map(({ id }) => id).join();

export const groupInvitation = submission({
  kind: 'invitation to a group',
  dedupeKey: (invitation) => `${invitation.groupId}: ${joinIds(invitation)}`,
  name: ({ groupName }) => `${text('invite_members')}: ${groupName}`,
  send: async (invitation: Invitation) => {
    await run(addMembers, { groupId: invitation.groupId, groupMembers: joinIds(invitation) });
    return { message: text('users_added_to_group_successfully') };
  },
  isIdempotent: true,
});

interface JoinRequestDecision {
  readonly groupId: string;
  readonly userId: number;
  readonly name: string;
  readonly action: 'approve' | 'reject';
}

const decisionMessages = {
  approve: 'You have approved the request!',
  reject: 'You have rejected the request!',
};

export const joinRequestDecision = submission({
  kind: 'decision on a request to join',
  dedupeKey: ({ groupId, userId }) => `${userId} in ${groupId}`,
  name: ({ name, action }) => `${text(action === 'approve' ? 'approve' : 'decline')}: ${name}`,
  send: async ({ groupId, userId, action }: JoinRequestDecision) => {
    await run(approveOrRejectRequest, { groupId, userId: String(userId), action });
    return { message: decisionMessages[action] };
  },
  verify: async ({ groupId, userId }) => {
    const pendingUsers = await run(requireContent(fetchPendingUsers), groupId);
    if (pendingUsers.some(({ id }) => id === userId)) return undefined;
    publishNewMembers({ groupId });
    // Don't name the decision. Another admin may have decided differently.
    return { message: text('request_answered') };
  },
  isIdempotent: true,
});
