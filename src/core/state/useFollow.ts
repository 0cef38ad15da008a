import { useEffect, useEffectEvent } from 'react';
import type { Channel, Follower } from './updates';

/**
 * Follows the news of a kind of thing for as long as the view is there:
 *
 *     useFollow(pointUpdates, { reload: () => bloc.add(new BalancesWanted()) });
 */
export function useFollow(updates: Channel | undefined, follower: Follower): void {
  const latest = useEffectEvent(() => follower);
  useEffect(
    () =>
      updates?.follow({
        change: (id, news) => latest().change?.(id, news),
        remove: (id) => latest().remove?.(id),
        reload: (place) => latest().reload?.(place),
      }),
    [updates],
  );
}
