import { clipboard } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';
import { appNavigator } from './appNavigator';
import { showRefusal } from './failureDisplay';

/** Puts a text on the clipboard, and says so once it is there. */
export async function copyText(copied: string, told: string): Promise<void> {
  try {
    await clipboard().write(copied);
  } catch (error) {
    // Browsers allow it to safe addresses only, and may ask the user first.
    AppLogger.error('Nothing could be copied', { error });
    return showRefusal();
  }
  appNavigator().showToast(told);
}
