import { useEffect, useEffectEvent } from 'react';
import { connectivity } from '#/core/device';

/**
 * For what has to begin anew when the user comes back to the app, or the device to a network. What a page
 * asks the backend for is asked for again by itself (`useRefetch`).
 */
export function useReconnect(beginAnew: () => unknown): void {
  const latest = useEffectEvent(beginAnew);
  useEffect(() => onReturn(() => latest()), []);
}

/** Calls back when the app or the network is back. Returns a function that stops this. */
export function onReturn(comeBack: () => void): () => void {
  const onSight = () => {
    if (!document.hidden) comeBack();
  };
  document.addEventListener('visibilitychange', onSight);
  const stop = connectivity().onChange((kind) => kind !== 'none' && comeBack());
  return () => {
    document.removeEventListener('visibilitychange', onSight);
    stop();
  };
}
