/*
 * The three arrays are shared with the caller, who can inspect them at any time. `downloads` also
 * reads its array back, so `openKept` succeeds only for names that were kept since the last
 * `clear`.
 */
import type { Browser } from '../browser';
import type { Clipboard } from '../clipboard';
import type { Downloads } from '../downloads';

/** Remembers what left the app: opened addresses, copied texts, names of kept files. */
export function memoryOutside() {
  const opened: string[] = [];
  const copied: string[] = [];
  const kept: string[] = [];
  return {
    opened,
    copied,
    kept,
    browser: {
      // `push` returns the new length, so the result is true for every address.
      open: async (address) => opened.push(address.href) > 0,
      close: async () => {},
      makeWay: async () => {},
    } satisfies Browser,
    clipboard: { write: async (text) => void copied.push(text) } satisfies Clipboard,
    downloads: {
      openKept: async (name) => kept.includes(name),
      keep: async (_, name) => void kept.push(name),
      clear: async () => void kept.splice(0),
    } satisfies Downloads,
  };
}
