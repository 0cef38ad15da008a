import type { PreferencesPlugin } from '@capacitor/preferences';
import { type KeyValueStore, memoryStore, writeThrough } from './keyValueStore';
import { nativePlugin } from './nativePlugin';

/** The device's store for settings. Nothing in it is hidden from who holds the device. */
export async function openPreferences(): Promise<KeyValueStore> {
  const plugin = nativePlugin<PreferencesPlugin>('Preferences');
  if (!plugin) return inBrowser(allowedStorage());
  const { keys } = await plugin.keys();
  const load = async (key: string) => [key, (await plugin.get({ key })).value ?? ''] as const;
  return writeThrough(await Promise.all(keys.map(load)), {
    write: (key, value) => plugin.set({ key, value }),
    remove: (key) => plugin.remove({ key }),
  });
}

const prefix = 'preference.';

/** Always read from the browser itself, so that all tabs see the same values. */
function inBrowser(storage: Storage | undefined): KeyValueStore {
  if (!storage) return memoryStore();
  /** What a full browser doesn't take lasts as long as the page. */
  const left = new Map<string, string>();
  return {
    keys: () => {
      const kept = Object.keys(storage).filter((key) => key.startsWith(prefix));
      return [...new Set([...kept.map((key) => key.slice(prefix.length)), ...left.keys()])];
    },
    read: (key) => left.get(key) ?? storage.getItem(prefix + key) ?? undefined,
    async write(key, value) {
      if (keepIn(storage, prefix + key, value)) left.delete(key);
      else left.set(key, value);
    },
    async remove(key) {
      left.delete(key);
      storage.removeItem(prefix + key);
    },
  };
}

/** Tells whether there was room for it. */
export function keepIn(storage: Storage, key: string, value: string): boolean {
  try {
    storage.setItem(key, value);
    return true;
  } catch {
    return false;
  }
}

/** What a browser knows before its store is open; a phone tells nothing so soon. */
export const readAtOnce = (key: string) => allowedStorage()?.getItem(prefix + key) ?? undefined;

/** A browser that blocks the site's data refuses even to name its storage. */
export function allowedStorage(): Storage | undefined {
  try {
    return globalThis.localStorage;
  } catch {
    return undefined;
  }
}
