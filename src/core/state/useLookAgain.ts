import { use, useEffect, useEffectEvent, useState } from 'react';
import { Look } from './look';
import { useGuard } from './useGuard';
import { CommonBlocContext } from './useOwnedBloc';

/**
 * For what a holder loads by itself; `useQuery` and `usePagedQuery` need no such line. It is asked for
 * again, quietly, whenever the user comes back to the page, to the app or to the network:
 *
 *     useLookAgain(() => bloc.add(new BalancesWanted()));
 */
export function useLookAgain(ask: () => unknown): void {
  const look: Look = useLook(() => look.note(Promise.resolve(ask())));
}

/** The same for `useQuery` and `usePagedQuery`, which note by themselves when they ask. */
export function useLook(askAgain: () => unknown): Look {
  const page = use(CommonBlocContext);
  const guard = useGuard();
  const latest = useEffectEvent(askAgain);
  const [look] = useState(() => new Look());
  useEffect(
    () => page?.freshness.add(look, () => guard(() => latest(), { reportError: 'never' })),
    [page, guard, look],
  );
  return look;
}
