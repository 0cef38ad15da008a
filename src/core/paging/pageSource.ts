import type { PagePosition } from '#/core/operations/operation';
import type { InFlightRequest } from '#/core/updates/inFlightRequest';
import type { ItemChannel } from '#/core/updates/updateChannel';

export interface PagingOptions<T, I = unknown> {
  /** What tells items apart. An item that the list already has is not added again. */
  readonly idOf?: (item: T) => unknown;
  /**
   * The channel whose news change these items, while the list is on the screen. It also tells the items
   * apart where `idOf` doesn't.
   */
  readonly updatedBy?: ItemChannel<T>;
  /** Whether something new in this place belongs into the list; it does unless told otherwise. */
  readonly includesPlace?: (place: string, input: I) => boolean;
  /** Leaves items out; they count for the position all the same. */
  readonly isIncluded?: (item: T) => boolean;
  /** How many pages in a row may bring nothing to show before the list counts as complete. */
  readonly maxEmptyPages?: number;
  /**
   * What stays of an item far back in the list, so that a list of any length fits into the memory. Its view
   * fetches the whole item again should the user scroll back that far.
   */
  readonly toOutline?: (item: T) => T;
}

/** How many items at the end of the list stay whole. */
const MAX_FULL_ITEMS = 300;

/** Where the pages of a list come from, and what the list takes from them. */
export interface PageSource<T> {
  readonly load: (position: PagePosition) => Promise<readonly T[]>;
  readonly idOf: (item: T) => unknown;
  /** An item as it is by now, or nothing if it has gone while its page was on its way. */
  readonly applyUpdates: (item: T, inFlight: InFlightRequest) => T | undefined;
  readonly isIncluded: (item: T) => boolean;
  /** How many pages in a row may bring nothing to show before the list counts as complete. */
  readonly maxEmptyPages: number;
  /** What stays of the items when others follow. */
  readonly outlineOldItems: (items: readonly T[]) => readonly T[];
}

/** What the options of a list mean for its pages. */
export function pageSource<T, I>(
  load: PageSource<T>['load'],
  { updatedBy, idOf, isIncluded = () => true, maxEmptyPages = 5, toOutline }: PagingOptions<T, I>,
  list: object,
): PageSource<T> {
  const id = idOf ?? (updatedBy ? (item: T) => updatedBy.idOf(item) : (item: T) => item);
  return {
    load,
    idOf: id,
    applyUpdates: (item, inFlight) =>
      inFlight.applyRecordedUpdates(item, id(item), updatedBy, list),
    isIncluded,
    maxEmptyPages,
    outlineOldItems(items) {
      const far = items.length - MAX_FULL_ITEMS;
      if (!toOutline || far <= 0) return items;
      return [...items.slice(0, far).map(toOutline), ...items.slice(far)];
    },
  };
}
