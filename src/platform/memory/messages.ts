/*
 * Fakes push messages and local notifications without a device. Code under test subscribes through
 * the `on…` methods, and the caller plays the system's part with `giveToken`, `send` and `tap`,
 * which reach the listeners synchronously.
 */
import type { LocalNotification, LocalNotifications } from '../localNotifications';
import type { PushMessage, PushMessages } from '../pushMessages';
import { listeners } from './listeners';

/**
 * Both options stay fixed: `giveToken` informs listeners, but `token` still returns the initial
 * value.
 */
export function memoryPushMessages({ token = 'token', isAllowed = true } = {}) {
  const tokenListeners = listeners<string>();
  const messageListeners = listeners<PushMessage>();
  const tapListeners = listeners<PushMessage>();
  return {
    isSupported: true,
    requestPermission: async () => isAllowed,
    token: async () => token,
    onToken: tokenListeners.add,
    onMessage: messageListeners.add,
    onOpened: tapListeners.add,
    giveToken: tokenListeners.call,
    send: messageListeners.call,
    tap: tapListeners.call,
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
    // Empties the array in place, because callers hold the same array as `shown`.
    clear: async () => void shown.splice(0),
    tap: taps.call,
  } satisfies LocalNotifications & Record<string, unknown>;
}
