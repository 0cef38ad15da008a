import { biometrics } from '#/core/device';
import { text } from '#/messages/text';
import { appNavigator } from '#/navigation/appNavigator';

// These messages aren't translated.
const UNLOCK_REASON = 'Please authenticate to show gift card';
const NO_LOCK_MESSAGE = 'Seems there is no screen lock enabled in your device. Please enable it.';

/** Asks the user to unlock the device. Shows a message if it has no screen lock. */
export async function unlockDevice(): Promise<boolean> {
  const kinds = await biometrics().enrolledTypes();
  if (kinds?.length) return biometrics().authenticate(UNLOCK_REASON);
  appNavigator().showToast(kinds ? NO_LOCK_MESSAGE : text('feature_not_support'));
  return false;
}
