import type { Browser } from '../browser';
import type { Clipboard } from '../clipboard';
import type { Downloads } from '../downloads';

/** Remembers what left the app: opened addresses, copied texts, names of kept files. */
export function memoryExternalApps() {
  const opened: string[] = [];
  const copied: string[] = [];
  const stored: string[] = [];
  return {
    opened,
    copied,
    kept: stored,
    browser: {
      open: async (address) => opened.push(address.href) > 0,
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
