/*
 * Compares the installed build number with the two versions from the configuration. Below the
 * minimum, the dialog comes back each time it closes, so the promise doesn't resolve and the
 * caller's start goes no further. Below the current version, a single dialog can be cancelled, and
 * the start continues after it.
 */
import { appInfoService } from '#/core/config/appInfoService';
import type { RemoteConfig } from '#/core/config/remoteConfig';
import { AppLogger } from '#/core/logging/appLogger';
import { openBrowserUrl } from '#/core/urls/openBrowserUrl';
import { text } from '#/messages/text';
import { AppPopupInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { appStorePage } from '#/platform/appStore';

/** Tells the user about a newer version. Unsupported versions can't be used any more. */
export async function checkAppVersion(config: RemoteConfig): Promise<void> {
  const { buildNumber } = appInfoService().packageInfo;
  const versions = [buildNumber, config.minVersion, config.currentVersion];
  AppLogger.info(`Installed, MinVersion, CurrentVersion::: ${versions}`, 'StartupBloc');
  // Only whole numbers can be compared. A single value such as "1.2.0" skips the whole check, and
  // the start goes on.
  if (!versions.every((version) => /^-?\d+$/.test(version))) return;
  const [installed, oldest, newest] = versions.map(Number) as [number, number, number];

  // The options are spread last, so they can add to the defaults or override them.
  const prompt = (options: object = {}) =>
    AppPopupInfo.alertDialog({
      title: text('update'),
      message: config.whatIsNewMessage,
      mainButtonTitle: text('update'),
      onPositivePressed: openStorePage,
      ...options,
    });
  // Repeat the dialog, because every button and the back button close it.
  while (installed < oldest) await appNavigator().showDialog(prompt(), { dismissible: false });
  // With 5 installed, a minimum of 3 and a current version of 7, the loop is skipped and this
  // dialog appears once.
  if (installed < newest) {
    await appNavigator().showDialog(prompt({ secondButtonTitle: text('cancel') }));
  }
}

const openStorePage = () =>
  void openBrowserUrl(appStorePage(appInfoService().packageInfo.packageName));
