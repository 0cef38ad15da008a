import { Capacitor } from '@capacitor/core';
import { openVault } from './browserVault';
import { type KeyValueStore, writeThrough } from './keyValueStore';

/** Small secrets, kept by the phone's keychain or sealed with a key that never leaves the browser. */
export async function openSecureStorage(): Promise<KeyValueStore> {
  return Capacitor.isNativePlatform() ? openKeychain() : openVault();
}

async function openKeychain(): Promise<KeyValueStore> {
  const { SecureStorage, KeychainAccess } = await import('@aparajita/capacitor-secure-storage');
  // An iPhone would take them along into backups.
  await SecureStorage.setDefaultKeychainAccess(KeychainAccess.whenUnlockedThisDeviceOnly);
  const entries: [string, string][] = [];
  for (const key of await SecureStorage.keys()) {
    // A backup restored on another phone brings entries that its keychain can't open.
    const value = await SecureStorage.getItem(key).catch(() => null);
    if (value !== null) entries.push([key, value]);
  }
  return writeThrough(entries, {
    write: (key, value) => SecureStorage.setItem(key, value),
    remove: (key) => SecureStorage.removeItem(key),
  });
}
