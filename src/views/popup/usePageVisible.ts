import { useSyncExternalStore } from 'react';

/** Whether the user can see the app: its browser tab is active, or the phone shows it. */
export const usePageVisible = (): boolean =>
  useSyncExternalStore(subscribe, () => !document.hidden);

function subscribe(listener: () => void): () => void {
  document.addEventListener('visibilitychange', listener);
  return () => document.removeEventListener('visibilitychange', listener);
}
