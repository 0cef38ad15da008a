/*
 * Sends loaded rights back through a fake backend to prove that nothing is lost or swapped on the
 * way, and checks how the admin flag is read.
 */
import { expect, it } from 'vitest';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { run } from '#/core/operations/run';
import { isGroupAdmin } from '#/models/groups/groupMembership';
import { fetchMemberPermission, updateMemberSettings } from '#/models/groups/operations';
import { toRights } from './rights';

it('saves the permissions of admins and members in the format in which they were loaded', async () => {
  // Admins and members have opposite values. If the conversion swapped the roles, or posting with
  // commenting, the comparison would fail.
  const admins = { can_post: true, can_comment: false };
  const members = { can_post: false, can_comment: true };
  const result = { group_id: 'g1', admin_controls: admins, member_controls: members };
  const backend = new MemoryBackend({
    member_permission: jsonReply({ data: { member_permission: { success: 1, result } } }),
    updateMemberSettings: jsonReply({ data: { updateMemberSettings: { success: 1 } } }),
  });
  const rights = toRights((await run(fetchMemberPermission, 'g1')).result);
  await run(updateMemberSettings, { groupId: 'g1', ...rights });
  // The load is request 0 and the update is request 1. `updateData` is itself JSON text inside the
  // variables, so it needs parsing.
  const { variables } = backend.sentBodies[1] as { variables: { updateData: string } };
  expect(JSON.parse(variables.updateData)).toMatchObject(result);
});

it('counts a user as admin only if the backend returns the text "true"', () => {
  // `'false'` is a non-empty string, so a plain truthiness check would fail here.
  expect(['true', 'false', ''].map((isAdmin) => isGroupAdmin({ isAdmin }))).toEqual([
    true,
    false,
    false,
  ]);
});
