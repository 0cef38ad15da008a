import { anything, integer, list, truth, typeArgument } from '#/core/records/fields';
import { record } from '#/core/records/record';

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
