import { localNotifications, pushMessages } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';
import { dashboard, openWhenStarted } from '../links/openWhenStarted';
import {
  type AppNotification,
  appNotificationFromMessage,
  appNotificationFromPayload,
} from './appNotification';

const name = 'LocalPushNotificationHelper';

/** Opens what a tapped notification names, also the one that started the app. */
export function followTappedNotifications(): void {
  pushMessages().onOpened((message) => void open(appNotificationFromMessage(message)));
  localNotifications().onTap((payload) => void open(appNotificationFromPayload(payload)));
}

/** A phone shows messages by itself, except while the app is in front: then the app does. */
export async function showIncomingMessages(): Promise<void> {
  await localNotifications().initialize();
  if (!(await pushMessages().requestPermission())) {
    return AppLogger.info('User declined or has not accepted permission', name);
  }
  AppLogger.info('User granted permission', name);
  pushMessages().onMessage((message) => void show(appNotificationFromMessage(message)));
}

function open({ deepLink }: AppNotification): Promise<void> {
  AppLogger.info(`Navigate Deeplink:: ${deepLink}`, name);
  return openWhenStarted(deepLink || dashboard, {
    relative: true,
    fromNotification: deepLink !== '',
  });
}

async function show({ title, message: body, payload }: AppNotification): Promise<void> {
  try {
    await localNotifications().show({ title, body, payload });
  } catch (error) {
    AppLogger.error(`Can not show notification cause ${error}`, { name });
  }
}
