/*
 * Holds back the first reply about permissions until the second user's reply is stored, then
 * checks that the late one changes nothing and that the stored permissions count as fresh.
 */
import { expect, it } from 'vitest';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { preferences } from '#/core/preferences/preferences';
import { accessRights } from './accessRights';

it('stores no permissions from a late response for a user who has signed out', async () => {
  const access = (groupAccess: boolean) =>
    jsonReply({ data: { mobileAclAccess: { groupAccess } } });
  let sendResponse = () => {};
  const responseSent = new Promise<void>((resolve) => {
    sendResponse = resolve;
  });
  const lateResponse = () => responseSent.then(() => access(true));
  // The replies are served in order, so the first refresh gets the held `true` and the second gets
  // `false` at once.
  const backend = new MemoryBackend({ mobile_acl_access: [lateResponse, access(false)] });

  await preferences().set('user_id', '1');
  const firstRefresh = accessRights().refresh();
  await preferences().set('user_id', '2');
  await accessRights().refresh();
  sendResponse();
  await firstRefresh;
  expect(preferences().get('group_access')).toBe(false);
  // The permissions are still fresh, so `refetch` sends no request.
  await accessRights().refetch();
  expect(backend.requests).toHaveLength(2);
});
