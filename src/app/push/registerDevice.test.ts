/*
 * Checks which push tokens reach the backend, and in what order, by comparing the request bodies
 * that the in-memory backend has collected. Tokens come either from the push service's change
 * event or from registerDevice, and count only for a signed-in user.
 */
import { expect, it, vi } from 'vitest';
import { pushMessages } from '#/core/device';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { preferences } from '#/core/preferences/preferences';
import { sleep } from '#/core/sleep';
import { memoryPushMessages } from '#/platform/memory/messages';
import { createPushMessages } from '#/platform/pushMessages';
import { appBloc } from '../appBloc';
import { registerDevice, updatePushToken } from './registerDevice';

it('sends each new push token of a signed-in user to the backend', async () => {
  const backend = new MemoryBackend({});
  const push = memoryPushMessages();
  pushMessages.replace(push);
  updatePushToken(appBloc());

  push.giveToken('before the sign-in');
  await sleep(0);
  expect(preferences().get('fcmToken')).toBe('before the sign-in');
  await preferences().set('isLoggedIn', true);
  // Equals the stored token, so it is skipped although the user is now signed in. Only "new" is
  // sent.
  push.giveToken('before the sign-in');
  push.giveToken('new');
  await vi.waitFor(() => expect(backend.sentBodies).not.toEqual([]));
  expect(backend.sentBodies).toMatchObject([{ variables: { fcm_token: 'new' } }]);
});

it('sends the stored push token, even if it is empty, then the current one, even after an error', async () => {
  // Every update fails with status 500, yet the second token must still follow the first.
  const rejection = jsonReply({ error: { message: 'Not now' } }, { status: 500 });
  const backend = new MemoryBackend({ update_fcm_query: rejection });
  pushMessages.replace(memoryPushMessages({ token: 'present' }));
  await preferences().set('isLoggedIn', true);
  await registerDevice(appBloc());
  // Nothing is stored yet, so the empty token goes first. The comparison also fixes the number of
  // requests at two.
  const reportedTokens = ['', 'present'].map((fcm_token) => ({ variables: { fcm_token } }));
  expect(backend.sentBodies).toMatchObject(reportedTokens);
});

it('sends no push token from a browser, which would replace that of the user’s phone', async () => {
  const backend = new MemoryBackend({});
  pushMessages.replace(createPushMessages());
  await preferences().set('isLoggedIn', true);
  await registerDevice(appBloc());
  expect(backend.sentBodies).toEqual([]);
});
