import { useEffect, useEffectEvent } from 'react';
import { connectivity } from '#/core/device';

/**
 * For what must not stay as it was when the connection broke, such as an amount of money: asks again as
 * soon as there is a network.
 */
export function useReconnect(ask: () => unknown): void {
  const latest = useEffectEvent(ask);
  useEffect(() => connectivity().onChange((kind) => void (kind !== 'none' && latest())), []);
}
