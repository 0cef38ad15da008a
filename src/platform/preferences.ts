import type { PreferencesPlugin } from '@capacitor/preferences';
import { createCachedStore, type KeyValueStore, memoryStore } from './keyValueStore';
import { nativePlugin } from './nativePlugin';

/** The device's store for settings. Nothing in it is hidden from who holds the device. */
export async function openPreferences(): Promise<KeyValueStore> {
  const plugin = nativePlugin<PreferencesPlugin>('Preferences');
  if (!plugin) return createBrowserStore(getLocalStorage());
  const { keys } = await plugin.keys();
  const load = async (key: string) => [key, (await plugin.get({ key })).value ?? ''] as const;
  return createCachedStore(await Promise.all(keys.map(load)), {
    write: (key, value) => plugin.set({ key, value }),
    remove: (key) => plugin.remove({ key }),
  });
}

const KEY_PREFIX = 'preference.';

/** Always read from the browser itself, so that all tabs see the same values. */
function createBrowserStore(storage: Storage | undefined): KeyValueStore {
  if (!storage) return memoryStore();
  /** What a full browser doesn't take lasts as long as the page. */
  const unsavedValues = new Map<string, string>();
  return {
    keys: () => {
      const storedKeys = Object.keys(storage).filter((key) => key.startsWith(KEY_PREFIX));
      return [
        ...new Set([
          ...storedKeys.map((key) => key.slice(KEY_PREFIX.length)),
          ...unsavedValues.keys(),
        ]),
      ];
    },
    read: (key) => unsavedValues.get(key) ?? storage.getItem(KEY_PREFIX + key) ?? undefined,
    async write(key, value) {
      if (writeToStorage(storage, KEY_PREFIX + key, value)) unsavedValues.delete(key);
      else unsavedValues.set(key, value);
    },
    async remove(key) {
      unsavedValues.delete(key);
      storage.removeItem(KEY_PREFIX + key);
    },
  };
}

/** Tells whether there was room for it. */
export function writeToStorage(storage: Storage, key: string, value: string): boolean {
  try {
    storage.setItem(key, value);
    return true;
  } catch {
    return false;
  }
}

/** What a browser knows before its store is open; a phone tells nothing so soon. */
export const readBeforeStart = (key: string) =>
  getLocalStorage()?.getItem(KEY_PREFIX + key) ?? undefined;

/** A browser that blocks the site's data refuses even to name its storage. */
export function getLocalStorage(): Storage | undefined {
  try {
    return globalThis.localStorage;
  } catch {
    return undefined;
  }
}
