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
  /** What has come or gone lies above what somebody reads, which stays where it is on the screen. */
  readonly isFromAbove?: boolean;
  /** Far below its start the list was looked at again; the start is as it was, until somebody gets there. */
  readonly isStartOld?: boolean;
}

/** Which items are on the screen. */
export interface Sight {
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
