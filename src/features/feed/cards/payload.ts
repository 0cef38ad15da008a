import { AppLogger } from '#/core/logging/appLogger';
import { isObject } from '#/core/records/fields';
import { perPost } from './perPost';

type Entry = Readonly<Record<string, unknown>>;

/**
 * What the service adds to the posts that it writes itself: a list of entries as JSON. A payload that
 * can't be read is an empty one, so that the card shows what else the post has.
 */
export const payloadOf = perPost(({ htmlContent, postId }): readonly Entry[] => {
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
});
