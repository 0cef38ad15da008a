import type { FirebaseMessagingPlugin, Notification } from '@capacitor-firebase/messaging';
import { type StopListening, stopLater } from './listening';
import { nativePlugin } from './nativePlugin';

export interface PushMessage {
  readonly id: string;
  readonly title: string | undefined;
  readonly body: string | undefined;
  readonly data: Readonly<Record<string, unknown>>;
}

type Listener = (message: PushMessage) => void;

export interface PushMessages {
  /** Whether this device can have an address for them at all. */
  readonly areOffered: boolean;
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
  return messaging ? overFirebase(messaging) : noPushMessages;
}

const noPushMessages: PushMessages = {
  areOffered: false,
  requestPermission: async () => false,
  token: async () => '',
  onToken: () => () => {},
  onMessage: () => () => {},
  onOpened: () => () => {},
};

function overFirebase(messaging: FirebaseMessagingPlugin): PushMessages {
  return {
    areOffered: true,
    requestPermission: async () => (await messaging.requestPermissions()).receive === 'granted',
    token: async () => (await messaging.getToken()).token,
    onToken: (listener) =>
      stopLater(messaging.addListener('tokenReceived', ({ token }) => listener(token))),
    onMessage: (listener) =>
      stopLater(
        messaging.addListener('notificationReceived', ({ notification }) =>
          listener(messageFrom(notification)),
        ),
      ),
    onOpened: (listener) =>
      stopLater(
        messaging.addListener('notificationActionPerformed', ({ notification }) =>
          listener(messageFrom(notification)),
        ),
      ),
  };
}

function messageFrom({ id = '', title, body, data }: Notification): PushMessage {
  return { id, title, body, data: (data ?? {}) as PushMessage['data'] };
}
