import type { FirebaseMessagingPlugin, Notification } from '@capacitor-firebase/messaging';
import { nativePlugin } from './nativePlugin';
import { createStopListening, type StopListening } from './stopListening';

export interface PushMessage {
  readonly id: string;
  readonly title: string | undefined;
  readonly body: string | undefined;
  readonly data: Readonly<Record<string, unknown>>;
}

type Listener = (message: PushMessage) => void;

export interface PushMessages {
  readonly isSupported: boolean;
  requestPermission(): Promise<boolean>;
  /** Returns an empty string if the device has no push token. */
  token(): Promise<string>;
  /** Calls the listener with each new push token. On iOS, the first one arrives after the start. */
  onToken(listener: (token: string) => void): StopListening;
  /** Calls the listener for messages that arrive while the app is in the foreground. */
  onMessage(listener: Listener): StopListening;
  /** Calls the listener for tapped messages, including the one that started the app. */
  onOpened(listener: Listener): StopListening;
}

/** Only phones receive push messages. */
export function createPushMessages(): PushMessages {
  const plugin = nativePlugin<FirebaseMessagingPlugin>('FirebaseMessaging');
  return plugin ? createFirebaseMessages(plugin) : noPushMessages;
}

const noPushMessages: PushMessages = {
  isSupported: false,
  requestPermission: async () => false,
  token: async () => '',
  onToken: () => () => {},
  onMessage: () => () => {},
  onOpened: () => () => {},
};

function createFirebaseMessages(plugin: FirebaseMessagingPlugin): PushMessages {
  return {
    isSupported: true,
    requestPermission: async () => (await plugin.requestPermissions()).receive === 'granted',
    token: async () => (await plugin.getToken()).token,
    onToken: (listener) =>
      createStopListening(plugin.addListener('tokenReceived', ({ token }) => listener(token))),
    onMessage: (listener) =>
      createStopListening(
        plugin.addListener('notificationReceived', ({ notification }) =>
          listener(toPushMessage(notification)),
        ),
      ),
    onOpened: (listener) =>
      createStopListening(
        plugin.addListener('notificationActionPerformed', ({ notification }) =>
          listener(toPushMessage(notification)),
        ),
      ),
  };
}

function toPushMessage({ id = '', title, body, data }: Notification): PushMessage {
  return { id, title, body, data: (data ?? {}) as PushMessage['data'] };
}
