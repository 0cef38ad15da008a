import { AppNotification } from '#/models/app';
import type { PushMessage } from '#/platform/pushMessages';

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
