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

/** Loads all requests to join a group. An empty response would look as if they were all answered. */
export const fetchJoinRequests = requireContent(fetchPendingUsers);

export type JoinAction = 'approve' | 'reject';

interface JoinRequestDecision {
  readonly groupId: string;
  readonly userId: number;
  readonly name: string;
  readonly action: JoinAction;
}

/** The key of the text that says how a request was answered. */
export type RequestAnswer = 'approved' | 'declined' | 'request_answered';

export interface DecisionResult {
  readonly message: string;
  readonly answer: RequestAnswer;
}

const decisionResults: Readonly<Record<JoinAction, DecisionResult>> = {
  approve: { message: 'You have approved the request!', answer: 'approved' },
  reject: { message: 'You have rejected the request!', answer: 'declined' },
};

export const joinRequestDecision = submission({
  kind: 'decision on a request to join',
  dedupeKey: ({ groupId, userId }) => `${userId} in ${groupId}`,
  name: ({ name, action }) => `${text(action === 'approve' ? 'approve' : 'decline')}: ${name}`,
  send: async ({ groupId, userId, action }: JoinRequestDecision): Promise<DecisionResult> => {
    await run(approveOrRejectRequest, { groupId, userId: String(userId), action });
    return decisionResults[action];
  },
  verify: async ({ groupId, userId }): Promise<DecisionResult | undefined> => {
    const pendingUsers = await run(fetchJoinRequests, groupId);
    if (pendingUsers.some(({ id }) => id === userId)) return undefined;
    publishNewMembers({ groupId });
    // Don't name the decision. Another admin may have decided differently.
    return { message: text('request_answered'), answer: 'request_answered' };
  },
  isIdempotent: true,
});
