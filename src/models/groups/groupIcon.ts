import { isObject } from '#/core/records/fields';

/** The address of a group's picture, which groups carry as a JSON list; blank where there is none. */
export function groupIconSource(groupIcon: string): string {
  try {
    const [first]: readonly unknown[] = JSON.parse(groupIcon);
    return isObject(first) && typeof first.src === 'string' ? first.src : '';
  } catch {
    return '';
  }
}
