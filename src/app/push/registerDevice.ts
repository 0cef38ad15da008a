import { pushMessages } from '#/core/device';
import { preferences } from '#/core/preferences/preferences';
import { type AppStateBloc, FCMInitiated } from '../appState';

/**
 * Registers this device for push notifications. Sends the stored token first, even if it is empty, since the
 * push service can take long to return the current one.
 */
export async function registerDevice(bloc: AppStateBloc): Promise<void> {
  // Browsers have no push token, and an empty one would replace that of the user's phone.
  if (!pushMessages().isSupported) return;
  await bloc.add(new FCMInitiated({ fcmToken: preferences().get('fcmToken') }));
  const fcmToken = await pushMessages()
    .token()
    .catch(() => '');
  await registerToken(bloc, fcmToken);
}

/** Registers the device again whenever its push token changes. */
export function updatePushToken(bloc: AppStateBloc): void {
  pushMessages().onToken((token) => {
    if (token !== preferences().get('fcmToken')) void registerToken(bloc, token);
  });
}

async function registerToken(bloc: AppStateBloc, fcmToken: string): Promise<void> {
  if (!fcmToken) return;
  const storedPreferences = preferences();
  await storedPreferences.set('fcmToken', fcmToken);
  if (storedPreferences.get('isLoggedIn')) await bloc.add(new FCMInitiated({ fcmToken }));
}
