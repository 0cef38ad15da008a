import type { AppException } from '#/core/failures/appException';

type PagingStatus =
  | 'loadingFirstPage'
  | 'firstPageError'
  | 'noItemsFound'
  | 'ongoing'
  | 'nextPageError'
  | 'completed';

/** The state of a list view. `failure` is set for the two error states. */
export interface PagedItems<T> {
  readonly items: readonly T[];
  readonly status: PagingStatus;
  readonly failure?: AppException;
  /**
   * Whether items above the visible ones were added or removed. The view must then keep its scroll
   * position.
   */
  readonly hasChangedAbove?: boolean;
  /**
   * Whether the first items may be stale, because only those around the visible items were
   * refetched. They must be refetched when the user scrolls there.
   */
  readonly isStartStale?: boolean;
}

export interface VisibleRange {
  readonly first: number;
  readonly last: number;
  /** Whether the list is scrolled to its start, so that new items may push the others down. */
  readonly isAtStart: boolean;
  /** Whether another page covers the list. It can't adjust its scroll position then. */
  readonly isCovered: boolean;
}

export function pagedItems<T>(
  items: readonly T[],
  isComplete: boolean,
  failure?: AppException,
): PagedItems<T> {
  if (isComplete) return { items, status: items.length > 0 ? 'completed' : 'noItemsFound' };
  if (failure)
    return { items, status: items.length > 0 ? 'nextPageError' : 'firstPageError', failure };
  return { items, status: items.length > 0 ? 'ongoing' : 'loadingFirstPage' };
}
