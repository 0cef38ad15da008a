import { equals } from '#/core/records/equality';
import type { LoadedPages, PagesStart } from './loadedPages';
import type { VisibleRange } from './pagedItems';
import { removeDuplicates } from './removeDuplicates';

type GetId<T> = (item: T) => unknown;

/**
 * The end of the list counts as near if no more than this number of items follow the visible ones.
 */
const ITEMS_BEFORE_END = 3;

/**
 * If the visible items are within this number of pages, a refetch begins at the start of the list.
 */
const MAX_PAGES_FROM_START = 5;

export const isEndNear = (items: readonly unknown[], { last }: VisibleRange) =>
  last + ITEMS_BEFORE_END >= items.length;

/** Estimates the page of an item. The list may hide items, so pages have different lengths. */
const estimatePage = (
  index: number,
  { items, nextPosition }: Pick<LoadedPages<unknown>, 'items' | 'nextPosition'>,
) => Math.floor((index * nextPosition.page) / items.length) || 0;

/**
 * Returns where a refetch begins, or `undefined` for the start of the list. Far down the list, only
 * a part is refetched.
 */
export function refetchStart<T>(
  currentPages: LoadedPages<T>,
  { first, last }: VisibleRange,
): PagesStart<T> | undefined {
  const { items, nextPosition } = currentPages;
  const page = estimatePage(first, currentPages);
  if (estimatePage(last, currentPages) < MAX_PAGES_FROM_START || page === 0) return undefined;
  const estimateBefore = (count: number) => Math.round((count * page) / nextPosition.page);
  const itemsAbove = items.slice(0, estimateBefore(items.length));
  return {
    itemsAbove,
    position: { page, offset: estimateBefore(nextPosition.offset), previousItems: itemsAbove },
  };
}

/**
 * Whether a refetch has loaded all visible items and at least one more, or can't find them any
 * more.
 */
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
  // If the end of the list is visible, load all pages, so that it isn't replaced by a spinner.
  if (currentPages.isComplete && isEndNear(currentPages.items, range)) return false;
  const anchor = scrollAnchor(currentPages.items, refetchedPages.items, range, idOf);
  return anchor !== undefined && refetchedPages.items.length > anchor.newIndex + last - first;
}

/**
 * Returns the old and the new index of the first visible item that still exists. Skips an item that was sorted
 * elsewhere, such as one that the user has just changed, since the list would follow it.
 */
export function scrollAnchor<T>(
  items: readonly T[],
  mergedItems: readonly T[],
  { first, last, isAtStart }: VisibleRange,
  idOf: GetId<T>,
): { readonly oldIndex: number; readonly newIndex: number } | undefined {
  if (isAtStart) return mergedItems.length > 0 ? { oldIndex: 0, newIndex: 0 } : undefined;
  const indexes = new Map(mergedItems.map((item, index) => [idOf(item), index]));
  const anchors = items.slice(first, last + 1).flatMap((item, index) => {
    const [oldIndex, newIndex] = [first + index, indexes.get(idOf(item))];
    return newIndex === undefined ? [] : { oldIndex, newIndex, shift: newIndex - oldIndex };
  });
  const shifts = anchors.map(({ shift }) => shift).sort((a, b) => a - b);
  const median = shifts[(shifts.length - 1) >> 1];
  return anchors.find(({ shift }) => shift === median);
}

/**
 * Merges refetched items into the list. Unchanged items stay the same objects, so that they aren't
 * re-rendered.
 */
export function mergeRefetchedItems<T>(
  items: readonly T[],
  refetchedPages: LoadedPages<T>,
  idOf: GetId<T>,
): readonly T[] {
  const indexes = new Map(items.map((item, index) => [idOf(item), index]));
  const oldIndexOf = (item: T) => indexes.get(idOf(item)) ?? -1;
  const mergedItems = refetchedPages.items.map((item) => {
    const previousItem = items[oldIndexOf(item)];
    return previousItem !== undefined && equals(previousItem, item) ? previousItem : item;
  });
  if (!refetchedPages.isPartial) return mergedItems;
  const firstKnownIndex = mergedItems.findIndex((item) => oldIndexOf(item) >= 0);
  if (firstKnownIndex < 0) return items;
  const itemsAbove = items.slice(0, oldIndexOf(mergedItems[firstKnownIndex] as T));
  return removeDuplicates([...itemsAbove, ...mergedItems.slice(firstKnownIndex)], idOf);
}
