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
  /** Whether this device can have an address for them at all. */
  readonly isSupported: boolean;
  /** Asks the user, if the phone wants that; false when they declined. */
  requestPermission(): Promise<boolean>;
  /** The address of this device for the push service, empty where there is none. */
  token(): Promise<string>;
  /** Each address that the push service gives. On an iPhone the first one comes after the start. */
  onToken(listener: (token: string) => void): StopListening;
  /** Messages that arrive while the app is in front. */
  onMessage(listener: Listener): StopListening;
  /** Tapped messages, the one that started the app included. */
  onOpened(listener: Listener): StopListening;
}

/** Push messages reach phones only; a browser has no permission to ask for and no token. */
export function createPushMessages(): PushMessages {
  const messaging = nativePlugin<FirebaseMessagingPlugin>('FirebaseMessaging');
  return messaging ? createFirebaseMessages(messaging) : noPushMessages;
}

const noPushMessages: PushMessages = {
  isSupported: false,
  requestPermission: async () => false,
  token: async () => '',
  onToken: () => () => {},
  onMessage: () => () => {},
  onOpened: () => () => {},
};

function createFirebaseMessages(messaging: FirebaseMessagingPlugin): PushMessages {
  return {
    isSupported: true,
    requestPermission: async () => (await messaging.requestPermissions()).receive === 'granted',
    token: async () => (await messaging.getToken()).token,
    onToken: (listener) =>
      createStopListening(messaging.addListener('tokenReceived', ({ token }) => listener(token))),
    onMessage: (listener) =>
      createStopListening(
        messaging.addListener('notificationReceived', ({ notification }) =>
          listener(toPushMessage(notification)),
        ),
      ),
    onOpened: (listener) =>
      createStopListening(
        messaging.addListener('notificationActionPerformed', ({ notification }) =>
          listener(toPushMessage(notification)),
        ),
      ),
  };
}

function toPushMessage({ id = '', title, body, data }: Notification): PushMessage {
  return { id, title, body, data: (data ?? {}) as PushMessage['data'] };
}
