import { nativePlugin } from './nativePlugin';

type Key = { readonly key: string };

/** Our own plugin in the native projects. `value` is missing if the key isn't stored. */
interface SharedPrefMigrationPlugin {
  getBoolean(key: Key): Promise<{ value?: boolean }>;
  getString(key: Key): Promise<{ value?: string }>;
  getStringSet(key: Key): Promise<{ value?: (string | null)[] }>;
}

/** Reads the preferences of the older native app. Most phones have none. */
interface LegacyApp {
  getBoolean(key: string): Promise<boolean | undefined>;
  getString(key: string): Promise<string | undefined>;
  getStringSet(key: string): Promise<readonly (string | null)[] | undefined>;
}

export function createLegacyApp(): LegacyApp {
  const plugin = nativePlugin<SharedPrefMigrationPlugin>('SharedPrefMigration');
  return {
    getBoolean: async (key) => (await plugin?.getBoolean({ key }))?.value,
    getString: async (key) => (await plugin?.getString({ key }))?.value,
    getStringSet: async (key) => (await plugin?.getStringSet({ key }))?.value,
  };
}
