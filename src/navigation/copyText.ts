import { clipboard } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';
import { appNavigator } from './appNavigator';
import { showRejection } from './failureDisplay';

/** Puts a text on the clipboard, and says so once it is there. */
export async function copyText(text: string, successMessage: string): Promise<void> {
  try {
    await clipboard().write(text);
  } catch (error) {
    // Browsers allow it to safe addresses only, and may ask the user first.
    AppLogger.error('Nothing could be copied', { error });
    return showRejection();
  }
  appNavigator().showToast(successMessage);
}
