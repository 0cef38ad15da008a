import { useSyncExternalStore } from 'react';

/** Whether the user can see the app: it is in the foreground, or its browser tab is active. */
export const usePageVisible = (): boolean =>
  useSyncExternalStore(subscribe, () => !document.hidden);

function subscribe(listener: () => void): () => void {
  document.addEventListener('visibilitychange', listener);
  return () => document.removeEventListener('visibilitychange', listener);
}
