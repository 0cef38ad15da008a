import type { PaginationHelper } from '#/core/paging/paginationHelper';

/** The members of `PaginationHelper` that list views use. */
export interface Pagination<T>
  extends Pick<
    PaginationHelper<T, never>,
    'idOf' | 'loadMore' | 'refetch' | 'retry' | 'trackVisibleRange'
  > {
  readonly list: Pick<PaginationHelper<T, never>['list'], 'value' | 'subscribe'>;
}
