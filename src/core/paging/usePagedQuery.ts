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
  /** False while the list is out of sight, as in a tab that isn't chosen. */
  readonly isReady?: boolean;
}

/**
 * A list that a page shows, loaded anew when what is asked for changes. `AppPagedListView` draws it:
 *
 *     const orders = usePagedQuery(fetchOrderHistory, { searchTerm }, { idOf: ({ id }) => id });
 */
export function usePagedQuery<I, R, T>(
  source: QuerySource<PageRequest<I>, R, readonly T[]>,
  input: NoInfer<I>,
  { isReady = true, ...options }: PagedQueryOptions<NoInfer<T>, NoInfer<I>> = {},
): PaginationHelper<T, I> {
  const lastFetch: LastFetch = useLastFetch(() => isReady && refetch());
  const [list] = useState(() => {
    const load = (request: PageRequest<I>) => {
      const response = runQuery(source, request);
      return request.offset === 0 ? lastFetch.track(response) : response;
    };
    return new PaginationHelper<T, I>(load, options);
  });
  /** One that was covered meanwhile is looked at when the user comes back. */
  const refetch = async (changedId?: string) => {
    const asked = list.refetch(changedId);
    // Far down the list it doesn't ask for the first page, by which `load` takes note.
    const isDone = await (changedId === undefined ? lastFetch.track(asked) : asked);
    if (!isDone) lastFetch.markStale();
  };
  const guard = useGuard();
  const stableInput = useStableValue(input);
  // Before anything is drawn: an answer that is there already needs no placeholder. A list that the user
  // comes back to, as in a tab, stays when there is nothing newer; any other says itself what is missing.
  useLayoutEffect(() => {
    if (isReady) void guard(() => list.open(stableInput), { reportError: 'never' });
  }, [guard, list, stableInput, isReady]);

  useSubscription(options.updatedBy, {
    ...list.subscriber,
    // One that is out of sight loads anew when it is shown again. A refusal isn't told: it would read as if
    // what has changed the list had failed.
    reload: (changedId) => isReady && guard(() => refetch(changedId), { reportError: false }),
  });
  // Also while the list isn't drawn, since the page that it belongs to has failed as well.
  useSharedRetry(() => void list.retry());
  return list;
}
