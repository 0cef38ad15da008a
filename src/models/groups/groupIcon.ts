import { isObject } from '#/core/records/fields';

/**
 * Returns the image URL from the icon field of a group, which contains a JSON list. Returns an empty string
 * if there is none.
 */
export function groupIconSource(groupIcon: string): string {
  try {
    const [first]: readonly unknown[] = JSON.parse(groupIcon);
    return isObject(first) && typeof first.src === 'string' ? first.src : '';
  } catch {
    return '';
  }
}
