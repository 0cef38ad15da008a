import { createContext, useSyncExternalStore } from 'react';

/** The room at the side of all pages, for what leads from one to another. Phones have none. */
export const SidebarElement = createContext<HTMLElement | null>(null);

/** From here on the navigation stands at the side, and sheets are dialogs. */
const wideWindowQuery = () => window.matchMedia('(min-width: 1024px)');

export const isWindowWide = () => wideWindowQuery().matches;

function subscribe(onChange: () => void): () => void {
  const width = wideWindowQuery();
  width.addEventListener('change', onChange);
  return () => width.removeEventListener('change', onChange);
}

export const useWideWindow = () => useSyncExternalStore(subscribe, isWindowWide);
