import { clipboard } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';
import { appNavigator } from './appNavigator';
import { showRejection } from './failureDisplay';

export async function copyText(text: string, successMessage: string): Promise<void> {
  try {
    await clipboard().write(text);
  } catch (error) {
    // Browsers reject this on insecure origins, and if the user denies the permission.
    AppLogger.error('Nothing could be copied', { error });
    return showRejection();
  }
  appNavigator().showToast(successMessage);
}
