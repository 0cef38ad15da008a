import { useEffect, useEffectEvent } from 'react';
import { connectivity } from '#/core/device';

/**
 * For what must not stay as it was when the connection broke, or when somebody left the app, such as an
 * amount of money: asks again as soon as there is a network, and when they come back.
 */
export function useReconnect(ask: () => unknown): void {
  const latest = useEffectEvent(ask);
  useEffect(() => connectivity().onChange((kind) => void (kind !== 'none' && latest())), []);
  useEffect(() => {
    const comeBack = async () => {
      if (!document.hidden && (await connectivity().kind()) !== 'none') latest();
    };
    document.addEventListener('visibilitychange', comeBack);
    return () => document.removeEventListener('visibilitychange', comeBack);
  }, []);
}
