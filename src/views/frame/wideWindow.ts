import { createContext, useSyncExternalStore } from 'react';

/** The room at the side of all pages, for what leads from one to another. Phones have none. */
export const SidePlace = createContext<HTMLElement | null>(null);

/** From here on the navigation stands at the side, and sheets are dialogs. */
const wide = () => window.matchMedia('(min-width: 1024px)');

export const isWindowWide = () => wide().matches;

function follow(onChange: () => void): () => void {
  const width = wide();
  width.addEventListener('change', onChange);
  return () => width.removeEventListener('change', onChange);
}

export const useWideWindow = () => useSyncExternalStore(follow, isWindowWide);
