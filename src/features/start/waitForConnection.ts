/*
 * Holds up the caller until a check finds the device online. Each failed check opens a sheet, and
 * once that is closed, by whatever means, the loop checks again.
 */
import { connectivity } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';
import { connectivityChecker } from '#/core/network/connectivityChecker';
import { text } from '#/messages/text';
import { AppPopupInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';

/** Resolves when the device is online. Until then, a sheet offers to check again. */
export async function waitForConnection(): Promise<void> {
  const info = AppPopupInfo.networkErrorBottomSheet({ message: text('no_internet_message') });
  while (!(await isConnected())) {
    const sheet = appNavigator().showBottomSheet(info);
    // A change to any kind but "none" merely closes the sheet. Whether the device is really online
    // is left to the next check.
    const unsubscribe = connectivity().onChange((kind) => void (kind !== 'none' && sheet.close()));
    await sheet.closed;
    // Without this, each round would leave behind a listener for a sheet that is already closed.
    unsubscribe();
  }
}

async function isConnected(): Promise<boolean> {
  // Stays true if the check itself throws, so that a broken check doesn't block the start.
  let isOnline = true;
  try {
    isOnline = await connectivityChecker().isConnected();
  } catch (error) {
    AppLogger.error("Couldn't check connectivity status", { name: 'StartupScreen', error });
  }
  AppLogger.info(`User is connected : ${isOnline}`, 'StartupScreen');
  return isOnline;
}
