import { text } from '#/messages/text';
import type { TagsInfo } from '#/models/feed/records';

/** Who is recognised, in as few words as fit on a card: "Ann & 2 others". */
export function recipientsTitle(tags: readonly TagsInfo[]): string {
  const [first, ...others] = tags;
  if (!first) return '';
  const name = firstWord(first.employeeFirstName || first.name);
  if (others.length === 0) return name;
  const key = others.length === 1 ? 'name_and_some_other' : 'name_and_some_others';
  return text(key, inItsOwnDirection(name), others.length);
}

/** A name that is read the other way would take the count beside it along. */
const inItsOwnDirection = (name: string) => `\u2068${name}\u2069`;

const firstWord = (name: string) => name.split(' ', 1)[0] ?? '';
