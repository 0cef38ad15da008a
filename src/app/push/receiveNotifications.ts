/*
 * Turns push messages into local notifications and taps into navigation. Messages from the push
 * service and payloads of the app's own notifications both become an AppNotification first, so
 * either kind of tap ends in openNotification. Taps need no permission here, while showing
 * messages does.
 */
import { localNotifications, pushMessages } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';
import { DASHBOARD_PATH, openAfterStart } from '../links/openAfterStart';
import {
  type AppNotification,
  appNotificationFromMessage,
  appNotificationFromPayload,
} from './appNotification';

const LOG_NAME = 'LocalPushNotificationHelper';

/** Opens the page of a tapped notification, including the one that started the app. */
export function openTappedNotifications(): void {
  pushMessages().onOpened((message) => void openNotification(appNotificationFromMessage(message)));
  localNotifications().onTap(
    (payload) => void openNotification(appNotificationFromPayload(payload)),
  );
}

/** Shows messages that arrive while the app is visible. In the background, the phone shows them itself. */
export async function showIncomingMessages(): Promise<void> {
  await localNotifications().initialize();
  // After a refusal, no message handler is registered, so nothing is shown while the app is open.
  if (!(await pushMessages().requestPermission())) {
    return AppLogger.info('User declined or has not accepted permission', LOG_NAME);
  }
  AppLogger.info('User granted permission', LOG_NAME);
  pushMessages().onMessage((message) => void showNotification(appNotificationFromMessage(message)));
}

function openNotification({ deepLink }: AppNotification): Promise<void> {
  AppLogger.info(`Navigate Deeplink:: ${deepLink}`, LOG_NAME);
  // A missing link is an empty string, so "||" is needed to choose the dashboard, which then
  // doesn't count as coming from a notification.
  return openAfterStart(deepLink || DASHBOARD_PATH, {
    allowsRelative: true,
    fromNotification: deepLink !== '',
  });
}

async function showNotification({ title, message: body, payload }: AppNotification): Promise<void> {
  // The caller doesn't wait for the result, so an error that escaped here would become an
  // unhandled rejection.
  try {
    await localNotifications().show({ title, body, payload });
  } catch (error) {
    AppLogger.error(`Can not show notification cause ${error}`, { name: LOG_NAME });
  }
}
