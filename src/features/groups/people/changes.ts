import { change } from '#/core/changes/change';
import { certain } from '#/core/operations/certain';
import { run } from '#/core/operations/run';
import { text } from '#/messages/text';
import {
  addMembers,
  approveOrRejectRequest,
  fetchPendingUsers,
  membersCame,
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

const idsOf = ({ people }: Invitation) => people.map(({ id }) => id).join();

export const inviting = change({
  kind: 'invitation to a group',
  thing: (invitation) => `${invitation.groupId}: ${idsOf(invitation)}`,
  name: ({ groupName }) => `${text('invite_members')}: ${groupName}`,
  send: async (invitation: Invitation) => {
    await run(addMembers, { groupId: invitation.groupId, groupMembers: idsOf(invitation) });
    return { message: text('users_added_to_group_successfully') };
  },
  isSameTwice: true,
});

interface Decision {
  readonly groupId: string;
  readonly userId: number;
  readonly name: string;
  readonly action: 'approve' | 'reject';
}

const outcomes = {
  approve: 'You have approved the request!',
  reject: 'You have rejected the request!',
};

export const decidingRequest = change({
  kind: 'decision on a request to join',
  thing: ({ groupId, userId }) => `${userId} in ${groupId}`,
  name: ({ name, action }) => `${text(action === 'approve' ? 'approve' : 'decline')}: ${name}`,
  send: async ({ groupId, userId, action }: Decision) => {
    await run(approveOrRejectRequest, { groupId, userId: String(userId), action });
    return { message: outcomes[action] };
  },
  verify: async ({ groupId, userId }) => {
    const waiting = await run(certain(fetchPendingUsers), groupId);
    if (waiting.some(({ id }) => id === userId)) return undefined;
    membersCame({ groupId });
    // Another admin may have decided it, and otherwise.
    return { message: text('request_answered') };
  },
  isSameTwice: true,
});
