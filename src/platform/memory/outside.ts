import type { AppLinks } from '../appLinks';
import type { Browser } from '../browser';
import type { Clipboard } from '../clipboard';
import type { Downloads } from '../downloads';
import { listeners } from './listeners';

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
      open: async (address) => opened.push(address.href) > 0,
      close: async () => {},
    } satisfies Browser,
    clipboard: { write: async (text) => void copied.push(text) } satisfies Clipboard,
    downloads: {
      openKept: async (name) => kept.includes(name),
      keep: async (_, name) => void kept.push(name),
    } satisfies Downloads,
  };
}

/** Links that a test follows into the app. */
export function memoryAppLinks(initial?: string) {
  const links = listeners<string>();
  return {
    initial: async () => initial,
    onLink: links.add,
    follow: links.call,
  } satisfies AppLinks & Record<string, unknown>;
}
