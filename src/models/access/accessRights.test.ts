import { expect, it } from 'vitest';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { preferences } from '#/core/preferences/preferences';
import { accessRights } from './accessRights';

it('keeps nothing of a user who has left before the answer came', async () => {
  const access = (groupAccess: boolean) =>
    jsonReply({ data: { mobileAclAccess: { groupAccess } } });
  let response = () => {};
  const answered = new Promise<void>((resolve) => {
    response = resolve;
  });
  const late = () => answered.then(() => access(true));
  const backend = new MemoryBackend({ mobile_acl_access: [late, access(false)] });

  await preferences().set('user_id', '1');
  const first = accessRights().refresh();
  await preferences().set('user_id', '2');
  await accessRights().refresh();
  response();
  await first;
  expect(preferences().get('group_access')).toBe(false);
  // Nor is what has just been heard asked for again.
  await accessRights().refetch();
  expect(backend.requests).toHaveLength(2);
});
