import { Capacitor } from '@capacitor/core';
import type { LocalNotificationsPlugin } from '@capacitor/local-notifications';
import { nativePlugin } from './nativePlugin';
import { createStopListening, type StopListening } from './stopListening';

export interface LocalNotification {
  readonly title: string;
  readonly body: string;
  /** Passed to the listener of `onTap`. */
  readonly payload: string;
}

export interface LocalNotifications {
  /** Creates the notification channel on Android. Push messages already ask for the permission. */
  initialize(): Promise<void>;
  show(notification: LocalNotification): Promise<void>;
  /** Calls the listener for tapped notifications, including the one that started the app. */
  onTap(listener: (payload: string) => void): StopListening;
  /** Removes all notifications of the app, including push messages. */
  clear(): Promise<void>;
}

/** Shows push messages that arrive while the app is in the foreground. Browsers receive none. */
export function createLocalNotifications(): LocalNotifications {
  const plugin = nativePlugin<LocalNotificationsPlugin>('LocalNotifications');
  return plugin ? createNativeNotifications(plugin) : noNotifications;
}

const noNotifications: LocalNotifications = {
  initialize: async () => {},
  show: async () => {},
  onTap: () => () => {},
  clear: async () => {},
};

const CHANNEL_ID = 'com_morvane_teams';

const createNativeNotifications = (plugin: LocalNotificationsPlugin): LocalNotifications => ({
  async initialize() {
    if (Capacitor.getPlatform() !== 'android') return;
    await plugin.createChannel({
      id: CHANNEL_ID,
      name: 'Tavrin',
      description: 'Tavrin App',
      importance: 4,
      vibration: true,
    });
  },
  async show({ title, body, payload }) {
    // A random id, so that the notification doesn't replace an older one.
    const id = Math.floor(Math.random() * (2 ** 31 - 1));
    // For exact notifications, Android would first open its settings for alarms.
    const options = { isExactNotification: false, autoCancel: true };
    await plugin.schedule({
      notifications: [{ id, title, body, channelId: CHANNEL_ID, extra: { payload }, ...options }],
    });
  },
  onTap: (listener) =>
    createStopListening(
      plugin.addListener('localNotificationActionPerformed', ({ notification }) => {
        if (notification.extra?.payload) listener(notification.extra.payload);
      }),
    ),
  clear: () => plugin.removeAllDeliveredNotifications(),
});
