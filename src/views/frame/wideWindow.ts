import { createContext, useSyncExternalStore } from 'react';

/** The sidebar, which contains the navigation in wide windows. `null` on phones. */
export const SidebarElement = createContext<HTMLElement | null>(null);

/** Wide windows have a sidebar for the navigation, and dialogs instead of sheets. */
const wideWindowQuery = () => window.matchMedia('(min-width: 1024px)');

export const isWindowWide = () => wideWindowQuery().matches;

function subscribe(onChange: () => void): () => void {
  const width = wideWindowQuery();
  width.addEventListener('change', onChange);
  return () => width.removeEventListener('change', onChange);
}

export const useWideWindow = () => useSyncExternalStore(subscribe, isWindowWide);
