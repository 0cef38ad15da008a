import { text } from '#/messages/text';
import type { TagsInfo } from '#/models/feed/records';

/**
 * Returns a short title such as "Ann & 2 others". Former colleagues may have no name, so it uses the first
 * name that is known.
 */
export function recipientsTitle(tags: readonly TagsInfo[]): string {
  const name = tags.map(shortName).find(Boolean);
  if (!name) return '';
  const hiddenCount = tags.length - 1;
  if (hiddenCount === 0) return name;
  const key = hiddenCount === 1 ? 'name_and_some_other' : 'name_and_some_others';
  return text(key, isolateName(name), hiddenCount);
}

const shortName = ({ employeeFirstName, name }: TagsInfo) => firstWord(employeeFirstName || name);

/** Isolates the name, because a right-to-left name would change the position of the number after it. */
const isolateName = (name: string) => `\u2068${name}\u2069`;

const firstWord = (name: string) => name.trim().split(' ', 1)[0] ?? '';
