import { useEffect, useState } from 'react';
import type { Operation, PageRequest } from '#/core/operations/operation';
import { useEqual } from '#/core/state/useEqual';
import { useGuard } from '#/core/state/useGuard';
import { pagedList } from './pagedList';
import type { PaginationHelper, PagingOptions } from './paginationHelper';

/**
 * A list that a page shows, loaded anew when what is asked for changes. `AppPagedListView` draws it:
 *
 *     const orders = usePagedQuery(fetchOrderHistory, { searchTerm }, { idOf: ({ id }) => id });
 */
export function usePagedQuery<I, R, T>(
  operation: Operation<PageRequest<I>, R, readonly T[]>,
  input: NoInfer<I>,
  options?: PagingOptions<T>,
): PaginationHelper<T, I> {
  const [list] = useState(() => pagedList(operation, options));
  const guard = useGuard();
  const given = useEqual(input);
  useEffect(() => {
    void guard(() => list.refresh(given), { showLoading: false });
  }, [guard, list, given]);
  return list;
}
