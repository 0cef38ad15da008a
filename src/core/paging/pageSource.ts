import type { PagePosition } from '#/core/operations/operation';
import type { Told } from '#/core/state/told';
import type { Followed } from '#/core/state/updates';

export interface PagingOptions<T, I = unknown> {
  /** What tells items apart. An item that the list already has is not added again. */
  readonly idOf?: (item: T) => unknown;
  /**
   * The channel whose news change these items, while the list is on the screen. It also tells the items
   * apart where `idOf` doesn't.
   */
  readonly follows?: Followed<T>;
  /** Whether something new in this place belongs into the list; it does unless told otherwise. */
  readonly shows?: (place: string, input: I) => boolean;
  /** Leaves items out; they count for the position all the same. */
  readonly accepts?: (item: T) => boolean;
  /** How many pages in a row may bring nothing to show before the list counts as complete. */
  readonly patience?: number;
  /**
   * What stays of an item far back in the list, so that a list of any length fits into the memory. Its view
   * fetches the whole item again should the user scroll back that far.
   */
  readonly outlineOf?: (item: T) => T;
}

/** How many items at the end of the list stay whole. */
const WHOLE = 300;

/** Where the pages of a list come from, and what the list takes from them. */
export interface PageSource<T> {
  readonly load: (position: PagePosition) => Promise<readonly T[]>;
  readonly idOf: (item: T) => unknown;
  /** An item as it is by now, or nothing if it has gone while its page was on its way. */
  readonly upToDate: (item: T, told: Told) => T | undefined;
  readonly accepts: (item: T) => boolean;
  /** How many pages in a row may bring nothing to show before the list counts as complete. */
  readonly patience: number;
  /** What stays of the items when others follow. */
  readonly outline: (items: readonly T[]) => readonly T[];
}

/** What the options of a list mean for its pages. */
export function pageSource<T, I>(
  load: PageSource<T>['load'],
  { follows, idOf, accepts = () => true, patience = 5, outlineOf }: PagingOptions<T, I>,
  list: object,
): PageSource<T> {
  const id = idOf ?? (follows ? (item: T) => follows.idOf(item) : (item: T) => item);
  return {
    load,
    idOf: id,
    upToDate: (item, told) => told.over(item, id(item), follows, list),
    accepts,
    patience,
    outline(items) {
      const far = items.length - WHOLE;
      if (!outlineOf || far <= 0) return items;
      return [...items.slice(0, far).map(outlineOf), ...items.slice(far)];
    },
  };
}
