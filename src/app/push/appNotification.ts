import { enumMember, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { NotificationType } from '#/models/enumerations';
import type { PushMessage } from '#/platform/pushMessages';

export class AppNotification extends record('AppNotification', {
  notificationId: string(),
  notificationType: enumMember(NotificationType).withDefault(NotificationType.unknown),
  image: string(),
  title: string(),
  message: string(),
  /** The complete data of the message, as JSON. */
  payload: string(),
  deepLink: string(),
}) {}

type Data = Readonly<Record<string, unknown>>;

/**
 * Creates a notification from a push message. Texts in its data take precedence over those for the system's
 * notification.
 */
export function appNotificationFromMessage({ data, title, body }: PushMessage): AppNotification {
  return new AppNotification({
    title: getString(data, 'title') ?? title,
    message: getString(data, 'body') ?? body,
    image: getString(data, 'image'),
    deepLink: getString(data, 'action_link') ?? getString(getNestedData(data), 'action_link'),
    payload: JSON.stringify(data),
  });
}

/** Creates a notification from the payload of one that the app itself has shown. */
export function appNotificationFromPayload(payload: string): AppNotification {
  return appNotificationFromMessage({ id: '', title: '', body: '', data: parseObject(payload) });
}

function getString(data: Data, name: string): string | undefined {
  const value = data[name];
  return value === undefined || value === null ? undefined : String(value);
}

/**
 * The backend nests the data of some messages, and the push service converts nested data to a JSON string.
 */
function getNestedData({ data }: Data): Data {
  return typeof data === 'string' ? parseObject(data) : ((data ?? {}) as Data);
}

function parseObject(json: string): Data {
  try {
    const value: unknown = JSON.parse(json);
    return typeof value === 'object' && value !== null ? (value as Data) : {};
  } catch {
    return {};
  }
}
