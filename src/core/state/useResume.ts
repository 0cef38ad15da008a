import { useEffect, useEffectEvent } from 'react';
import { connectivity } from '#/core/device';

/**
 * For what has to begin anew when the user comes back to the app, or the device to a network. What a page
 * asks the backend for is asked for again by itself (`useRefetch`).
 */
export function useResume(callback: () => unknown): void {
  const latest = useEffectEvent(callback);
  useEffect(() => onResume(() => latest()), []);
}

/** Calls back when the app or the network is back. Returns a function that stops this. */
export function onResume(callback: () => void): () => void {
  const onVisibilityChange = () => {
    if (!document.hidden) callback();
  };
  document.addEventListener('visibilitychange', onVisibilityChange);
  const stop = connectivity().onChange((kind) => kind !== 'none' && callback());
  return () => {
    document.removeEventListener('visibilitychange', onVisibilityChange);
    stop();
  };
}
