import { useLayoutEffect, useState } from 'react';
import type { PageRequest } from '#/core/operations/operation';
import { type QuerySource, runQuery } from '#/core/operations/runQuery';
import type { LastFetch } from '#/core/state/lastFetch';
import { useGuard } from '#/core/state/useGuard';
import { useLastFetch } from '#/core/state/useRefetch';
import { useSharedRetry } from '#/core/state/useSharedRetry';
import { useStableValue } from '#/core/state/useStableValue';
import { useSubscription } from '#/core/state/useSubscription';
import type { PagingOptions } from './pageSource';
import { PaginationHelper } from './paginationHelper';

interface PagedQueryOptions<T, I> extends PagingOptions<T, I> {
  /** `false` while the list is hidden, for example in an inactive tab. */
  readonly isReady?: boolean;
}

/**
 * Loads a list page by page, and again when the input changes. `AppPagedListView` renders it:
 *
 *     const orders = usePagedQuery(fetchOrderHistory, { searchTerm }, { idOf: ({ id }) => id });
 */
export function usePagedQuery<I, R, T>(
  source: QuerySource<PageRequest<I>, R, readonly T[]>,
  input: NoInfer<I>,
  { isReady = true, ...options }: PagedQueryOptions<NoInfer<T>, NoInfer<I>> = {},
): PaginationHelper<T, I> {
  const lastFetch: LastFetch = useLastFetch(() => isReady && refetch());
  const load = (request: PageRequest<I>) => {
    const response = runQuery(source, request);
    return request.offset === 0 ? lastFetch.track(response) : response;
  };
  const [list] = useState(() => new PaginationHelper<T, I>(load, options));
  /** If another page covers the list, it is refetched when its page is shown again. */
  const refetch = async (changedId?: string) => {
    const refetchResult = list.refetch(changedId);
    // `load` tracks only requests for the first page. Far down the list, that isn't refetched.
    const isDone = await (changedId === undefined ? lastFetch.track(refetchResult) : refetchResult);
    if (!isDone) lastFetch.markStale();
  };
  // Replace the functions in an effect, since React may discard a render.
  useLayoutEffect(() => list.setFunctions(load, options));
  const guard = useGuard();
  const stableInput = useStableValue(input);
  // A layout effect, so that no placeholder is rendered if the response was prefetched. Errors
  // aren't reported, since the list shows them itself, or keeps its old items.
  useLayoutEffect(() => {
    if (isReady) void guard(() => list.open(stableInput), { reportError: 'never' });
  }, [guard, list, stableInput, isReady]);
  // A filter may depend on more than the input.
  const { isIncluded } = options;
  useLayoutEffect(() => {
    if (isReady && isIncluded) void guard(() => list.applyFilter(), { reportError: 'never' });
  }, [guard, list, isIncluded, isReady]);

  useSubscription(options.updatedBy, {
    ...list.subscriber,
    // A hidden list is refetched when it is shown again. Errors aren't reported, since they would
    // look like a failure of the user's last action.
    reload: (changedId) => isReady && guard(() => refetch(changedId), { reportError: false }),
  });
  // Register the retry here, not in the list view, which isn't rendered if another query of the
  // page has failed.
  useSharedRetry(() => void list.retry());
  return list;
}
