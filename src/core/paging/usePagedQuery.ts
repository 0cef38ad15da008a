import { useLayoutEffect, useState } from 'react';
import { ask, type Question } from '#/core/operations/ask';
import type { PageRequest } from '#/core/operations/operation';
import type { LastFetch } from '#/core/state/lastFetch';
import { useRetryTogether } from '#/core/state/retryTogether';
import { useEqual } from '#/core/state/useEqual';
import { useFollow } from '#/core/state/useFollow';
import { useGuard } from '#/core/state/useGuard';
import { useLastFetch } from '#/core/state/useRefetch';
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
  question: Question<PageRequest<I>, R, readonly T[]>,
  input: NoInfer<I>,
  { isReady = true, ...options }: PagedQueryOptions<NoInfer<T>, NoInfer<I>> = {},
): PaginationHelper<T, I> {
  const lastFetch: LastFetch = useLastFetch(() => isReady && refetch());
  const [list] = useState(() => {
    const load = (request: PageRequest<I>) => {
      const answer = ask(question, request);
      return request.offset === 0 ? lastFetch.note(answer) : answer;
    };
    return new PaginationHelper<T, I>(load, options);
  });
  /** One that was covered meanwhile is looked at when the user comes back. */
  const refetch = async (place?: string) => {
    const asked = list.refetch(place);
    // Far down the list it doesn't ask for the first page, by which `load` takes note.
    const isDone = await (place === undefined ? lastFetch.note(asked) : asked);
    if (!isDone) lastFetch.expire();
  };
  const guard = useGuard();
  const given = useEqual(input);
  // Before anything is drawn: an answer that is there already needs no placeholder. A list that the user
  // comes back to, as in a tab, stays when there is nothing newer; any other says itself what is missing.
  useLayoutEffect(() => {
    if (isReady) void guard(() => list.open(given), { reportError: 'never' });
  }, [guard, list, given, isReady]);

  useFollow(options.follows, {
    ...list.follower,
    // One that is out of sight loads anew when it is shown again. A refusal isn't told: it would read as if
    // what has changed the list had failed.
    reload: (place) => isReady && guard(() => refetch(place), { reportError: false }),
  });
  // Also while the list isn't drawn, since the page that it belongs to has failed as well.
  useRetryTogether(() => void list.retry());
  return list;
}
