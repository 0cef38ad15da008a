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
  currentRecord: T,
  { before, after }: Edit<T>,
  ids: EntryIdGetters<T> = {},
): T {
  const mergeField = (name: keyof T) => {
    const [oldEntries, own, currentEntries] = [before[name], after[name], currentRecord[name]];
    if (equals(own, oldEntries)) return currentEntries;
    const areLists =
      Array.isArray(oldEntries) && Array.isArray(own) && Array.isArray(currentEntries);
    return areLists && !equals(currentEntries, oldEntries)
      ? mergeEntries(currentEntries, oldEntries, own, ids[name])
      : own;
  };
  const names = Object.keys(currentRecord) as (keyof T)[];
  return Object.fromEntries(names.map((name) => [name, mergeField(name)])) as T;
}

/**
 * Merges the user's edit of a list with those of others. It compares how often an entry occurs,
 * because some lists contain an entry twice.
 */
function mergeEntries(
  currentEntries: readonly unknown[],
  oldEntries: readonly unknown[],
  editedEntries: readonly unknown[],
  idOf: (entry: never) => unknown = (entry) => entry,
): readonly unknown[] {
  const idsOf = (list: readonly unknown[]) => list.map((entry) => idOf(entry as never));
  const [currentIds, before, after] = [
    idsOf(currentEntries),
    idsOf(oldEntries),
    idsOf(editedEntries),
  ];
  const wantedCount = (id: unknown) =>
    countOccurrences(id, after) === countOccurrences(id, before)
      ? countOccurrences(id, currentIds)
      : countOccurrences(id, after);
  const ids = [...currentIds, ...after];
  return [...currentEntries, ...editedEntries].filter((_, index) => {
    const id = ids[index];
    return countOccurrences(id, ids.slice(0, index)) < wantedCount(id);
  });
}

const countOccurrences = (id: unknown, ids: readonly unknown[]) =>
  ids.filter((entryId) => entryId === id).length;
