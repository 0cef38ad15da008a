import { createContext } from 'react';

/** The scroll container of the current page or sheet. `null` until Ionic has created it. */
export const ScrollElement = createContext<HTMLElement | null>(null);
