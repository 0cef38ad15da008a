import type { Operation, PageRequest } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import { PaginationHelper, type PagingOptions } from './paginationHelper';

/** The list that a paged query loads. */
export function pagedList<I, R, T>(
  operation: Operation<PageRequest<I>, R, readonly T[]>,
  options?: PagingOptions<NoInfer<T>, NoInfer<I>>,
): PaginationHelper<T, I> {
  return new PaginationHelper<T, I>((request) => run(operation, request), options);
}
