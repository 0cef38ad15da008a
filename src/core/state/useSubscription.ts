import { useEffect, useEffectEvent } from 'react';
import type { Channel, Subscriber } from '../updates/updateChannel';

/**
 * Follows the news of a kind of thing for as long as the view is there:
 *
 *     useSubscription(pointUpdates, { reload: () => bloc.add(new BalancesWanted()) });
 */
export function useSubscription(channel: Channel | undefined, subscriber: Subscriber): void {
  const latest = useEffectEvent(() => subscriber);
  useEffect(
    () =>
      channel?.subscribe({
        change: (id, patch) => latest().change?.(id, patch),
        remove: (id) => latest().remove?.(id),
        reload: (changedId) => latest().reload?.(changedId),
      }),
    [channel],
  );
}
