import { localNotifications, pushMessages } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';
import { DASHBOARD_PATH, openAfterStart } from '../links/openAfterStart';
import {
  type AppNotification,
  appNotificationFromMessage,
  appNotificationFromPayload,
} from './appNotification';

const LOG_NAME = 'LocalPushNotificationHelper';

/** Opens what a tapped notification names, also the one that started the app. */
export function openTappedNotifications(): void {
  pushMessages().onOpened((message) => void openNotification(appNotificationFromMessage(message)));
  localNotifications().onTap(
    (payload) => void openNotification(appNotificationFromPayload(payload)),
  );
}

/** A phone shows messages by itself, except while the app is in front: then the app does. */
export async function showIncomingMessages(): Promise<void> {
  await localNotifications().initialize();
  if (!(await pushMessages().requestPermission())) {
    return AppLogger.info('User declined or has not accepted permission', LOG_NAME);
  }
  AppLogger.info('User granted permission', LOG_NAME);
  pushMessages().onMessage((message) => void showNotification(appNotificationFromMessage(message)));
}

function openNotification({ deepLink }: AppNotification): Promise<void> {
  AppLogger.info(`Navigate Deeplink:: ${deepLink}`, LOG_NAME);
  return openAfterStart(deepLink || DASHBOARD_PATH, {
    allowsRelative: true,
    fromNotification: deepLink !== '',
  });
}

async function showNotification({ title, message: body, payload }: AppNotification): Promise<void> {
  try {
    await localNotifications().show({ title, body, payload });
  } catch (error) {
    AppLogger.error(`Can not show notification cause ${error}`, { name: LOG_NAME });
  }
}
