/**
 * Keeps the first item with each id and preserves the order.
 */
export function removeDuplicates<T>(items: readonly T[], idOf: (item: T) => unknown): readonly T[] {
  const knownIds = new Set<unknown>();
  return items.filter((item) => {
    const isNew = !knownIds.has(idOf(item));
    knownIds.add(idOf(item));
    return isNew;
  });
}
