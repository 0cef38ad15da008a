import { choice, text } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { NotificationType } from '#/models/enumerations';
import type { PushMessage } from '#/platform/pushMessages';

/** A push message as the app shows and follows it. */
export class AppNotification extends record('AppNotification', {
  notificationId: text(),
  notificationType: choice(NotificationType).or(NotificationType.unknown),
  image: text(),
  title: text(),
  message: text(),
  /** All that came with the message, as JSON text. */
  payload: text(),
  deepLink: text(),
}) {}

type Data = Readonly<Record<string, unknown>>;

/** What the message's data says comes before what the push service would show by itself. */
export function appNotificationFromMessage({ data, title, body }: PushMessage): AppNotification {
  return new AppNotification({
    title: textIn(data, 'title') ?? title,
    message: textIn(data, 'body') ?? body,
    image: textIn(data, 'image'),
    deepLink: textIn(data, 'action_link') ?? textIn(inner(data), 'action_link'),
    payload: JSON.stringify(data),
  });
}

/** The payload of a notification that the app itself has shown. */
export function appNotificationFromPayload(payload: string): AppNotification {
  return appNotificationFromMessage({ id: '', title: '', body: '', data: objectIn(payload) });
}

function textIn(data: Data, name: string): string | undefined {
  const value = data[name];
  return value === undefined || value === null ? undefined : String(value);
}

/** The backend nests some messages, and the push service makes texts of what is nested. */
function inner({ data }: Data): Data {
  return typeof data === 'string' ? objectIn(data) : ((data ?? {}) as Data);
}

function objectIn(json: string): Data {
  try {
    const value: unknown = JSON.parse(json);
    return typeof value === 'object' && value !== null ? (value as Data) : {};
  } catch {
    return {};
  }
}
