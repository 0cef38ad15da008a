import { useEffect, useEffectEvent } from 'react';
import type { Channel, Subscriber } from '#/core/updates/updateChannel';

/**
 * Subscribes to a channel while the component is mounted:
 *
 *     useSubscription(pointUpdates, { reload: () => bloc.add(new BalancesWanted()) });
 */
export function useSubscription(channel: Channel | undefined, subscriber: Subscriber): void {
  const latestSubscriber = useEffectEvent(() => subscriber);
  useEffect(
    () =>
      channel?.subscribe({
        change: (id, patch) => latestSubscriber().change?.(id, patch),
        remove: (id) => latestSubscriber().remove?.(id),
        reload: (changedId) => latestSubscriber().reload?.(changedId),
      }),
    [channel],
  );
}
