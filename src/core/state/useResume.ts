import { useEffect, useEffectEvent } from 'react';
import { connectivity } from '#/core/device';

/**
 * Calls back when the app resumes or the device reconnects. To refetch data, use `useRefetch`
 * instead.
 */
export function useResume(callback: () => unknown): void {
  const latestCallback = useEffectEvent(callback);
  useEffect(() => onResume(() => latestCallback()), []);
}

/**
 * Calls back when the app resumes or the device reconnects. Returns a function that unsubscribes.
 */
export function onResume(callback: () => void): () => void {
  const onVisibilityChange = () => {
    if (!document.hidden) callback();
  };
  document.addEventListener('visibilitychange', onVisibilityChange);
  const unsubscribe = connectivity().onChange((kind) => kind !== 'none' && callback());
  return () => {
    document.removeEventListener('visibilitychange', onVisibilityChange);
    unsubscribe();
  };
}
