import { AppLogger } from '#/core/logging/appLogger';
import { isObject } from '#/core/records/fields';
import type { PostDetailsEntity } from '#/models/feed/records';

type PayloadEntry = Readonly<Record<string, unknown>>;

/** Avoids parsing a payload again whenever its card renders. */
const payloadCache = new WeakMap<PostDetailsEntity, readonly PayloadEntry[]>();

/** Returns the additional data of posts that the backend has created. It is a list, stored as JSON. */
export function getPayload(post: PostDetailsEntity): readonly PayloadEntry[] {
  const payload = payloadCache.get(post) ?? readPayload(post);
  payloadCache.set(post, payload);
  return payload;
}

/** Returns an empty list if the payload is invalid, so that the card can show the rest of the post. */
function readPayload({ htmlContent, postId }: PostDetailsEntity): readonly PayloadEntry[] {
  if (!htmlContent) return [];
  try {
    const content: unknown = JSON.parse(htmlContent);
    const data = isObject(content) ? content.data : undefined;
    if (Array.isArray(data)) return data.filter(isObject);
    AppLogger.error(`The payload of post ${postId} has no data`);
  } catch (error) {
    AppLogger.error(`The payload of post ${postId} can't be read`, { error });
  }
  return [];
}
