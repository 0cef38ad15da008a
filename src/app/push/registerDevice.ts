import { pushMessages } from '#/core/device';
import { preferences } from '#/core/preferences/preferences';
import { type AppHolder, FCMInitiated } from '../appState';

/**
 * Lets the backend reach this device. It hears first of the address that is known, be it none: the push
 * service may take its time.
 */
export async function registerDevice(bloc: AppHolder): Promise<void> {
  // A browser without an address must not take the place of the user's phone.
  if (!pushMessages().isSupported) return;
  await bloc.add(new FCMInitiated({ fcmToken: preferences().get('fcmToken') }));
  const fcmToken = await pushMessages()
    .token()
    .catch(() => '');
  await registerToken(bloc, fcmToken);
}

/** The same whenever the push service gives the device another address. */
export function updatePushToken(bloc: AppHolder): void {
  pushMessages().onToken((token) => {
    if (token !== preferences().get('fcmToken')) void registerToken(bloc, token);
  });
}

async function registerToken(bloc: AppHolder, fcmToken: string): Promise<void> {
  if (!fcmToken) return;
  const stored = preferences();
  await stored.set('fcmToken', fcmToken);
  if (stored.get('isLoggedIn')) await bloc.add(new FCMInitiated({ fcmToken }));
}
