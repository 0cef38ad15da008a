import type { Browser } from '../browser';
import type { Clipboard } from '../clipboard';
import type { Downloads } from '../downloads';

/**
 * Fakes of the browser, clipboard and downloads. They record opened URLs, copied texts and the
 * names of stored files.
 */
export function memoryExternalApps() {
  const opened: string[] = [];
  const copied: string[] = [];
  const stored: string[] = [];
  return {
    opened,
    copied,
    stored,
    browser: {
      open: async (url) => opened.push(url.href) > 0,
      close: async () => {},
      closeForApp: async () => {},
    } satisfies Browser,
    clipboard: { write: async (text) => void copied.push(text) } satisfies Clipboard,
    downloads: {
      openStored: async (name) => stored.includes(name),
      storeAndOpen: async (_, name) => void stored.push(name),
      clear: async () => void stored.splice(0),
    } satisfies Downloads,
  };
}
