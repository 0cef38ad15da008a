import { use, useEffect, useEffectEvent, useState } from 'react';
import { LastFetch } from './lastFetch';
import { useGuard } from './useGuard';
import { CommonBlocContext } from './useOwnedBloc';

/**
 * Refetches data in the background when the page is shown again, and when the app resumes or
 * reconnects. Only needed for data that a bloc loads itself, since `useQuery` and `usePagedQuery`
 * do this automatically:
 *
 *     useRefetch(() => bloc.add(new BalancesWanted()));
 */
export function useRefetch(refetch: () => unknown): void {
  const lastFetch: LastFetch = useLastFetch(() => lastFetch.track(Promise.resolve(refetch())));
}

/**
 * Like `useRefetch`, for hooks that record their requests themselves with `LastFetch.track`.
 */
export function useLastFetch(refetch: () => unknown): LastFetch {
  const page = use(CommonBlocContext);
  const guard = useGuard();
  const latestRefetch = useEffectEvent(refetch);
  const [lastFetch] = useState(() => new LastFetch());
  useEffect(
    () =>
      page?.refetcher.add(lastFetch, () => guard(() => latestRefetch(), { reportError: 'never' })),
    [page, guard, lastFetch],
  );
  return lastFetch;
}
