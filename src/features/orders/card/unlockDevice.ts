import { biometrics } from '#/core/device';
import { text } from '#/messages/text';
import { appNavigator } from '#/navigation/appNavigator';

// These two are the same in every language.
const UNLOCK_REASON = 'Please authenticate to show gift card';
const NO_LOCK_MESSAGE = 'Seems there is no screen lock enabled in your device. Please enable it.';

/** Asks for the device's face, finger or code. Tells the user when the device has no lock. */
export async function unlockDevice(): Promise<boolean> {
  const kinds = await biometrics().enrolledTypes();
  if (kinds?.length) return biometrics().authenticate(UNLOCK_REASON);
  appNavigator().showToast(kinds ? NO_LOCK_MESSAGE : text('feature_not_support'));
  return false;
}
