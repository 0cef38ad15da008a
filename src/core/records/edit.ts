import { equals } from './equality';

export interface Edit<T> {
  readonly before: T;
  readonly after: T;
}

/**
 * Functions that return the ids of list entries, unless the entries are strings: `{ awards: ({
 * awardId }) => awardId }`.
 */
export type EntryIdGetters<T> = {
  readonly [K in keyof T]?: T[K] extends readonly (infer Entry)[]
    ? (entry: Entry) => unknown
    : never;
};

/**
 * Applies the user's edit to the current record, which others may have changed in the meantime.
 * Only edited fields are replaced, because the backend expects the whole record. If both have
 * changed the same field, the user's value wins. Lists are merged entry by entry.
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

/**
 * Merges the user's edit of a list with those of others. It compares how often an entry occurs,
 * because some lists contain an entry twice.
 */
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
