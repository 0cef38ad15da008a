import { useEffect, useEffectEvent } from 'react';
import { connectivity } from '#/core/device';

/**
 * For what has to begin anew when the user comes back to the app, or the device to a network. What a page
 * asks the backend for is looked at again by itself (`useLookAgain`).
 */
export function useReconnect(beginAnew: () => unknown): void {
  const latest = useEffectEvent(beginAnew);
  useEffect(() => onReturn(() => latest()), []);
}

/** Calls back when the app or the network is back. Returns a function that stops this. */
export function onReturn(comeBack: () => void): () => void {
  const look = () => {
    if (!document.hidden) comeBack();
  };
  document.addEventListener('visibilitychange', look);
  const stop = connectivity().onChange((kind) => kind !== 'none' && comeBack());
  return () => {
    document.removeEventListener('visibilitychange', look);
    stop();
  };
}
