import type { PagePosition } from '#/core/operations/operation';
import type { InFlightRequest } from '#/core/updates/inFlightRequest';
import type { ItemChannel } from '#/core/updates/updateChannel';

export interface PagingOptions<T, I = unknown> {
  /** Returns the id of an item. Items with the same id are shown only once. */
  readonly idOf?: (item: T) => unknown;
  /**
   * The channel whose updates change the items. It also provides the id of an item, if there is no
   * `idOf`.
   */
  readonly updatedBy?: ItemChannel<T>;
  /**
   * Whether to refetch the list when the channel publishes `reload` with this id. By default,
   * always.
   */
  readonly isAffectedBy?: (changedId: string, input: I) => boolean;
  readonly isIncluded?: (item: T) => boolean;
  /** The number of successive pages without new items after which the list counts as complete. */
  readonly maxEmptyPages?: number;
  /**
   * Reduces items far back in the list to an outline, to save memory. The view refetches an item
   * when the user scrolls back to it.
   */
  readonly toOutline?: (item: T) => T;
}

/** The number of items at the end of the list that are never reduced to an outline. */
const MAX_FULL_ITEMS = 300;

/** Loads the pages of a list, and filters and updates their items. */
export interface PageSource<T> {
  readonly load: (position: PagePosition) => Promise<readonly T[]>;
  readonly idOf: (item: T) => unknown;
  /**
   * Applies newer updates to an item of a response. Returns `undefined` if the item was removed.
   */
  readonly applyUpdates: (item: T, inFlight: InFlightRequest) => T | undefined;
  readonly isIncluded: (item: T) => boolean;
  readonly maxEmptyPages: number;
  readonly outlineOldItems: (items: readonly T[]) => readonly T[];
}

export function pageSource<T, I>(
  load: PageSource<T>['load'],
  { updatedBy, idOf, isIncluded = () => true, maxEmptyPages = 5, toOutline }: PagingOptions<T, I>,
  list: object,
): PageSource<T> {
  const getId = idOf ?? (updatedBy ? (item: T) => updatedBy.idOf(item) : (item: T) => item);
  return {
    load,
    idOf: getId,
    applyUpdates: (item, inFlight) =>
      inFlight.applyRecordedUpdates(item, getId(item), updatedBy, list),
    isIncluded,
    maxEmptyPages,
    outlineOldItems(items) {
      const outlineCount = items.length - MAX_FULL_ITEMS;
      if (!toOutline || outlineCount <= 0) return items;
      return [...items.slice(0, outlineCount).map(toOutline), ...items.slice(outlineCount)];
    },
  };
}
