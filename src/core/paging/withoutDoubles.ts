export function withoutDoubles<T>(items: readonly T[], idOf: (item: T) => unknown): readonly T[] {
  const known = new Set<unknown>();
  return items.filter((item) => {
    const isNew = !known.has(idOf(item));
    known.add(idOf(item));
    return isNew;
  });
}
