import { createContext } from 'react';

/** The element that scrolls the surrounding page or sheet, once the toolkit has made it. */
export const ScrollElement = createContext<HTMLElement | null>(null);
