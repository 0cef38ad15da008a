import { Capacitor } from '@capacitor/core';
import type { LocalNotificationsPlugin } from '@capacitor/local-notifications';
import { nativePlugin } from './nativePlugin';
import { createStopListening, type StopListening } from './stopListening';

export interface LocalNotification {
  readonly title: string;
  readonly body: string;
  /** Comes back with the tap. */
  readonly payload: string;
}

export interface LocalNotifications {
  /** Creates their channel. The permission is the one that push messages ask for. */
  initialize(): Promise<void>;
  show(notification: LocalNotification): Promise<void>;
  /** Taps on shown notifications, the one that started the app included. */
  onTap(listener: (payload: string) => void): StopListening;
  /** Takes back what the phone still shows of the app, its push messages included. */
  clear(): Promise<void>;
}

/** They stand for push messages that arrive in front of the user, so a browser needs none. */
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
    // A random id: a new notification never takes the place of one that is still shown.
    const id = Math.floor(Math.random() * (2 ** 31 - 1));
    // Android would first send the user to its settings for alarms, if this were to come to the minute.
    const atOnce = { isExactNotification: false, autoCancel: true };
    await plugin.schedule({
      notifications: [{ id, title, body, channelId: CHANNEL_ID, extra: { payload }, ...atOnce }],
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
