import type { PreferencesPlugin } from '@capacitor/preferences';
import { createCachedStore, type KeyValueStore, memoryStore } from './keyValueStore';
import { nativePlugin } from './nativePlugin';

/** Opens the store for settings. It isn't encrypted, so it must not contain secrets. */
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

/** Reads always go to `localStorage`, so that all tabs see the same values. */
function createBrowserStore(storage: Storage | undefined): KeyValueStore {
  if (!storage) return memoryStore();
  /** Values that exceed the storage quota. They last until the page closes. */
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

/** Returns false if the storage quota is exceeded. */
export function writeToStorage(storage: Storage, key: string, value: string): boolean {
  try {
    storage.setItem(key, value);
    return true;
  } catch {
    return false;
  }
}

/** Reads a preference before the store is open. This only works in browsers. */
export const readBeforeStart = (key: string) =>
  getLocalStorage()?.getItem(KEY_PREFIX + key) ?? undefined;

/**
 * Returns `undefined` if the user blocks site data. Browsers then throw on any access to
 * `localStorage`.
 */
export function getLocalStorage(): Storage | undefined {
  try {
    return globalThis.localStorage;
  } catch {
    return undefined;
  }
}
