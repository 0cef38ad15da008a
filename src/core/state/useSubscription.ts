import { useEffect, useEffectEvent } from 'react';
import type { Channel, Subscriber } from '#/core/updates/updateChannel';

/**
 * Subscribes to a channel while the component is mounted:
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
