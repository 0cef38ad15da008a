import type { LocalNotification, LocalNotifications } from '../localNotifications';
import type { PushMessage, PushMessages } from '../pushMessages';
import { listeners } from './listeners';

export function memoryPushMessages({ token = 'token', isAllowed = true } = {}) {
  const tokens = listeners<string>();
  const received = listeners<PushMessage>();
  const opened = listeners<PushMessage>();
  return {
    isSupported: true,
    requestPermission: async () => isAllowed,
    token: async () => token,
    onToken: tokens.add,
    onMessage: received.add,
    onOpened: opened.add,
    giveToken: tokens.call,
    send: received.call,
    tap: opened.call,
  } satisfies PushMessages & Record<string, unknown>;
}

export function memoryLocalNotifications() {
  const shown: LocalNotification[] = [];
  const taps = listeners<string>();
  return {
    shown,
    initialize: async () => {},
    show: async (notification: LocalNotification) => void shown.push(notification),
    onTap: taps.add,
    clear: async () => void shown.splice(0),
    tap: taps.call,
  } satisfies LocalNotifications & Record<string, unknown>;
}
