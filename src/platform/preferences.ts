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
  return {
    keys: () =>
      Object.keys(storage)
        .filter((key) => key.startsWith(prefix))
        .map((key) => key.slice(prefix.length)),
    read: (key) => storage.getItem(prefix + key) ?? undefined,
    write: async (key, value) => storage.setItem(prefix + key, value),
    remove: async (key) => storage.removeItem(prefix + key),
  };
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
