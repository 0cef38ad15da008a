import { expect, it, vi } from 'vitest';
import { pushMessages } from '#/core/device';
import { MemoryBackend, reply } from '#/core/network/memoryBackend';
import { pause } from '#/core/pause';
import { preferences } from '#/core/preferences/preferences';
import { memoryPushMessages } from '#/platform/memory/messages';
import { createPushMessages } from '#/platform/pushMessages';
import { appBloc } from '../appBloc';
import { followPushAddress, registerDevice } from './registerDevice';

it('tells the backend of each new address that the push service gives to a signed-in user', async () => {
  const backend = new MemoryBackend({});
  const push = memoryPushMessages();
  pushMessages.replace(push);
  followPushAddress(appBloc());

  push.giveToken('before the sign-in');
  await pause(0);
  expect(preferences().get('fcmToken')).toBe('before the sign-in');
  await preferences().set('isLoggedIn', true);
  push.giveToken('before the sign-in');
  push.giveToken('new');
  await vi.waitFor(() => expect(backend.bodies).not.toEqual([]));
  expect(backend.bodies).toMatchObject([{ variables: { fcm_token: 'new' } }]);
});

it('tells of the known address, be it none, and of the present one even if that fails', async () => {
  const refusal = reply({ error: { message: 'Not now' } }, { status: 500 });
  const backend = new MemoryBackend({ update_fcm_query: refusal });
  pushMessages.replace(memoryPushMessages({ token: 'present' }));
  await preferences().set('isLoggedIn', true);
  await registerDevice(appBloc());
  const told = ['', 'present'].map((fcm_token) => ({ variables: { fcm_token } }));
  expect(backend.bodies).toMatchObject(told);
});

it('tells nothing from a browser: the backend would lose the address of the user’s phone', async () => {
  const backend = new MemoryBackend({});
  pushMessages.replace(createPushMessages());
  await preferences().set('isLoggedIn', true);
  await registerDevice(appBloc());
  expect(backend.bodies).toEqual([]);
});
