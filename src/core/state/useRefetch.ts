import { use, useEffect, useEffectEvent, useState } from 'react';
import { LastFetch } from './lastFetch';
import { useGuard } from './useGuard';
import { CommonBlocContext } from './useOwnedBloc';

/**
 * For what a holder loads by itself; `useQuery` and `usePagedQuery` need no such line. It is asked for
 * again, quietly, whenever the user comes back to the page, to the app or to the network:
 *
 *     useRefetch(() => bloc.add(new BalancesWanted()));
 */
export function useRefetch(ask: () => unknown): void {
  const lastFetch: LastFetch = useLastFetch(() => lastFetch.track(Promise.resolve(ask())));
}

/** The same for `useQuery` and `usePagedQuery`, which note by themselves when they ask. */
export function useLastFetch(refetch: () => unknown): LastFetch {
  const page = use(CommonBlocContext);
  const guard = useGuard();
  const latest = useEffectEvent(refetch);
  const [lastFetch] = useState(() => new LastFetch());
  useEffect(
    () => page?.refetcher.add(lastFetch, () => guard(() => latest(), { reportError: 'never' })),
    [page, guard, lastFetch],
  );
  return lastFetch;
}
