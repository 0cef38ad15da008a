import { biometrics } from '#/core/device';
import { text } from '#/messages/text';
import { appNavigator } from '#/navigation/appNavigator';

// These two are the same in every language.
const REASON = 'Please authenticate to show gift card';
const NO_LOCK = 'Seems there is no screen lock enabled in your device. Please enable it.';

/** Has whoever holds the device show that it is theirs. Says so where that can't be done. */
export async function unlockDevice(): Promise<boolean> {
  const kinds = await biometrics().enrolled();
  if (kinds?.length) return biometrics().authenticate(REASON);
  appNavigator().showToast(kinds ? NO_LOCK : text('feature_not_support'));
  return false;
}
