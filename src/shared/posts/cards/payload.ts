import { AppLogger } from '#/core/logging/appLogger';
import { isObject } from '#/core/records/fields';
import type { PostDetailsEntity } from '#/models/feed/records';

type PayloadEntry = Readonly<Record<string, unknown>>;

/** A card is drawn often, its payload read once. */
const payloadCache = new WeakMap<PostDetailsEntity, readonly PayloadEntry[]>();

/** What the service adds to the posts that it writes itself: a list of entries as JSON. */
export function getPayload(post: PostDetailsEntity): readonly PayloadEntry[] {
  const payload = payloadCache.get(post) ?? readPayload(post);
  payloadCache.set(post, payload);
  return payload;
}

/** A payload that can't be read is an empty one, so that the card shows what else the post has. */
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
