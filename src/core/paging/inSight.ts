import { equals } from '#/core/records/equality';
import type { Beginning, LoadedPages } from './loadedPages';
import type { Sight } from './pagedItems';
import { withoutDoubles } from './withoutDoubles';

type IdOf<T> = (item: T) => unknown;

/** The end of a list is in sight when so few items follow what is on the screen. */
const NEAR_END = 3;

/** While the last item on the screen is within so many pages, a list is loaded again from its start. */
const NEAR = 5;

export const isEndInSight = (items: readonly unknown[], { last }: Sight) =>
  last + NEAR_END >= items.length;

/** On average, since a list may leave out a part of each page. */
const pageOf = (place: number, { items, end }: Pick<LoadedPages<unknown>, 'items' | 'end'>) =>
  Math.floor((place * end.page) / items.length) || 0;

/** Where to begin when what is on the screen is loaded again: far down the list, not at its start. */
export function beginningFor<T>(
  shown: LoadedPages<T>,
  { first, last }: Sight,
): Beginning<T> | undefined {
  const { items, end } = shown;
  const page = pageOf(first, shown);
  if (pageOf(last, shown) < NEAR || page === 0) return undefined;
  const before = (count: number) => Math.round((count * page) / end.page);
  const above = items.slice(0, before(items.length));
  return { above, end: { page, offset: before(end.offset), latest: above } };
}

/** Whether all that is on the screen was found again and something follows it, or it is no use to go on. */
export function hasCaughtUp<T>(
  fresh: LoadedPages<T>,
  shown: LoadedPages<T>,
  sight: Sight,
  idOf: IdOf<T>,
): boolean {
  const { first, last } = sight;
  if (fresh.isComplete || fresh.end.page > pageOf(last, shown) + NEAR) return true;
  // The end of a list that shows must not make way for a spinner.
  if (shown.isComplete && isEndInSight(shown.items, sight)) return false;
  const places = readingPlace(shown.items, fresh.items, sight, idOf);
  return places !== undefined && fresh.items.length > places.now + last - first;
}

/** Where the first item on the screen that is still there was before, and is now. */
export function readingPlace<T>(
  items: readonly T[],
  now: readonly T[],
  { first, last, isAtStart }: Sight,
  idOf: IdOf<T>,
): { readonly before: number; readonly now: number } | undefined {
  if (isAtStart) return now.length > 0 ? { before: 0, now: 0 } : undefined;
  const places = new Map(now.map((item, place) => [idOf(item), place]));
  for (let before = first; before <= Math.min(last, items.length - 1); before++) {
    const place = places.get(idOf(items[before] as T));
    if (place !== undefined) return { before, now: place };
  }
  return undefined;
}

/** The whole list by now. What is as it was stays the same object, so that nothing is drawn again for it. */
export function renewed<T>(
  items: readonly T[],
  fresh: LoadedPages<T>,
  idOf: IdOf<T>,
): readonly T[] {
  const places = new Map(items.map((item, place) => [idOf(item), place]));
  const placeOf = (item: T) => places.get(idOf(item)) ?? -1;
  const now = fresh.items.map((item) => {
    const known = items[placeOf(item)];
    return known !== undefined && equals(known, item) ? known : item;
  });
  if (!fresh.isPart) return now;
  const joint = now.findIndex((item) => placeOf(item) >= 0);
  if (joint < 0) return items;
  const above = items.slice(0, placeOf(now[joint] as T));
  return withoutDoubles([...above, ...now.slice(joint)], idOf);
}
