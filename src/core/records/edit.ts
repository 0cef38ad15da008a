import { equals } from './equality';

/** What the user has made of a record, and the record as it was when they began. */
export interface Edit<T> {
  readonly before: T;
  readonly after: T;
}

/** What tells the entries of a list apart, where they aren't text: `{ awards: ({ awardId }) => awardId }`. */
export type EntryIdGetters<T> = {
  readonly [K in keyof T]?: T[K] extends readonly (infer Entry)[]
    ? (entry: Entry) => unknown
    : never;
};

/**
 * The thing as it is by now, with what the edit has changed in it and nothing else. The backend mostly
 * takes the whole, of which others may have changed the rest meanwhile. Where both have changed the same
 * field, the last to save wins; in a list, each entry counts for itself.
 */
export function applyEdit<T extends object>(
  current: T,
  { before, after }: Edit<T>,
  ids: EntryIdGetters<T> = {},
): T {
  const merged = (name: keyof T) => {
    const [old, own, theirs] = [before[name], after[name], current[name]];
    if (equals(own, old)) return theirs;
    const areLists = Array.isArray(old) && Array.isArray(own) && Array.isArray(theirs);
    return areLists && !equals(theirs, old) ? mergeEntries(theirs, old, own, ids[name]) : own;
  };
  const names = Object.keys(current) as (keyof T)[];
  return Object.fromEntries(names.map((name) => [name, merged(name)])) as T;
}

/** Some lists have an entry twice, so the edit is a change of how often it is there. */
function mergeEntries(
  theirs: readonly unknown[],
  old: readonly unknown[],
  edited: readonly unknown[],
  idOf: (entry: never) => unknown = (entry) => entry,
): readonly unknown[] {
  const idsOf = (list: readonly unknown[]) => list.map((entry) => idOf(entry as never));
  const [current, before, after] = [idsOf(theirs), idsOf(old), idsOf(edited)];
  const wantedCount = (id: unknown) =>
    countOccurrences(id, after) === countOccurrences(id, before)
      ? countOccurrences(id, current)
      : countOccurrences(id, after);
  const ids = [...current, ...after];
  return [...theirs, ...edited].filter((_, index) => {
    const id = ids[index];
    return countOccurrences(id, ids.slice(0, index)) < wantedCount(id);
  });
}

const countOccurrences = (id: unknown, ids: readonly unknown[]) =>
  ids.filter((entryId) => entryId === id).length;
