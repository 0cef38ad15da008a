import { equals } from '#/core/records/equality';
import type { LoadedPages, PagesStart } from './loadedPages';
import type { VisibleRange } from './pagedItems';
import { removeDuplicates } from './removeDuplicates';

type GetId<T> = (item: T) => unknown;

/** The end of a list is in sight when so few items follow what is on the screen. */
const ITEMS_BEFORE_END = 3;

/** While the last item on the screen is within so many pages, a list is loaded again from its start. */
const MAX_PAGES_FROM_START = 5;

export const isEndNear = (items: readonly unknown[], { last }: VisibleRange) =>
  last + ITEMS_BEFORE_END >= items.length;

/** On average, since a list may leave out a part of each page. */
const estimatePage = (
  index: number,
  { items, nextPosition }: Pick<LoadedPages<unknown>, 'items' | 'nextPosition'>,
) => Math.floor((index * nextPosition.page) / items.length) || 0;

/** Where to begin when what is on the screen is loaded again: far down the list, not at its start. */
export function refetchStart<T>(
  currentPages: LoadedPages<T>,
  { first, last }: VisibleRange,
): PagesStart<T> | undefined {
  const { items, nextPosition } = currentPages;
  const page = estimatePage(first, currentPages);
  if (estimatePage(last, currentPages) < MAX_PAGES_FROM_START || page === 0) return undefined;
  const before = (count: number) => Math.round((count * page) / nextPosition.page);
  const itemsAbove = items.slice(0, before(items.length));
  return {
    itemsAbove,
    position: { page, offset: before(nextPosition.offset), latest: itemsAbove },
  };
}

/** Whether all that is on the screen was found again and something follows it, or it is no use to go on. */
export function includesVisibleItems<T>(
  refetchedPages: LoadedPages<T>,
  currentPages: LoadedPages<T>,
  range: VisibleRange,
  idOf: GetId<T>,
): boolean {
  const { first, last } = range;
  if (
    refetchedPages.isComplete ||
    refetchedPages.nextPosition.page > estimatePage(last, currentPages) + MAX_PAGES_FROM_START
  )
    return true;
  // The end of a list that shows must not make way for a spinner.
  if (currentPages.isComplete && isEndNear(currentPages.items, range)) return false;
  const anchor = scrollAnchor(currentPages.items, refetchedPages.items, range, idOf);
  return anchor !== undefined && refetchedPages.items.length > anchor.now + last - first;
}

/** Where the first item on the screen that is still there was before, and is now. */
export function scrollAnchor<T>(
  items: readonly T[],
  mergedItems: readonly T[],
  { first, last, isAtStart }: VisibleRange,
  idOf: GetId<T>,
): { readonly before: number; readonly now: number } | undefined {
  if (isAtStart) return mergedItems.length > 0 ? { before: 0, now: 0 } : undefined;
  const places = new Map(mergedItems.map((item, index) => [idOf(item), index]));
  for (let previous = first; previous <= Math.min(last, items.length - 1); previous++) {
    const index = places.get(idOf(items[previous] as T));
    if (index !== undefined) return { before: previous, now: index };
  }
  return undefined;
}

/** The whole list by now. What is as it was stays the same object, so that nothing is drawn again for it. */
export function mergeRefetchedItems<T>(
  items: readonly T[],
  refetchedPages: LoadedPages<T>,
  idOf: GetId<T>,
): readonly T[] {
  const places = new Map(items.map((item, index) => [idOf(item), index]));
  const placeOf = (item: T) => places.get(idOf(item)) ?? -1;
  const mergedItems = refetchedPages.items.map((item) => {
    const previous = items[placeOf(item)];
    return previous !== undefined && equals(previous, item) ? previous : item;
  });
  if (!refetchedPages.isPartial) return mergedItems;
  const joint = mergedItems.findIndex((item) => placeOf(item) >= 0);
  if (joint < 0) return items;
  const above = items.slice(0, placeOf(mergedItems[joint] as T));
  return removeDuplicates([...above, ...mergedItems.slice(joint)], idOf);
}
