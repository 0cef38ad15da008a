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
