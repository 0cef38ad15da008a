import { text } from '#/messages/text';
import type { TagsInfo } from '#/models/feed/records';

/**
 * Who is recognised, in as few words as fit on a card: "Ann & 2 others". People who have left may have
 * no name, so the first who has one stands for all.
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

/** A name that is read the other way would take the count beside it along. */
const isolateName = (name: string) => `\u2068${name}\u2069`;

const firstWord = (name: string) => name.trim().split(' ', 1)[0] ?? '';
