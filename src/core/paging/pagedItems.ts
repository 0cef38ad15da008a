import type { AppException } from '#/core/failures/appException';

type PagingStatus =
  | 'loadingFirstPage'
  | 'firstPageError'
  | 'noItemsFound'
  /** More can be asked for, or is on its way. */
  | 'ongoing'
  | 'nextPageError'
  | 'completed';

/** What a list view shows. `failure` comes with the two error states. */
export interface PagedItems<T> {
  readonly items: readonly T[];
  readonly status: PagingStatus;
  readonly failure?: AppException;
  /** Items have come or gone above those on the screen, which must stay where they are. */
  readonly hasChangedAbove?: boolean;
  /**
   * The first items may be out of date, since only those around the user's place were loaded again. They
   * follow when the user gets there.
   */
  readonly isStartStale?: boolean;
}

/** Which items are on the screen. */
export interface VisibleRange {
  readonly first: number;
  readonly last: number;
  /** Nothing of the list is above the screen: what is new there may push the rest down. */
  readonly isAtStart: boolean;
  /** Another page lies on the list, which can't keep its place meanwhile. */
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
