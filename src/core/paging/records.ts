import { anything, integer, list, truth, typeArgument } from '#/core/records/fields';
import { record } from '#/core/records/record';

/** One page as the backend gave it. */
export class PagedList<T = unknown> extends record('PagedList', {
  itemType: typeArgument(),
  data: list(anything()),
  otherData: anything(),
  next: integer().or(-99),
  offset: integer().or(-99),
  total: integer().or(-99),
}) {
  declare readonly data: readonly T[];

  get isLastPage(): boolean {
    return this.data.length === 0;
  }
}

/** How far a list that loads by pages has come. */
export class LoadMoreOutput<T = unknown> extends record('LoadMoreOutput', {
  itemType: typeArgument(),
  /** The items of the latest page only. */
  data: list(anything()),
  otherData: anything(),
  /** Pages with items since the last refresh. */
  page: integer(),
  isRefreshSuccess: truth(),
  /** Items since the last refresh. */
  offset: integer(),
  isLastPage: truth(),
}) {
  declare readonly data: readonly T[];
}
