import type { SecureStoragePlugin } from '@aparajita/capacitor-secure-storage';
import { Capacitor } from '@capacitor/core';
import { openVault } from './browserVault';
import { type KeyValueStore, writeThrough } from './keyValueStore';

/** Small secrets, kept by the phone's keychain or sealed with a key that never leaves the browser. */
export async function openSecureStorage(): Promise<KeyValueStore> {
  return Capacitor.isNativePlatform() ? openKeychain() : openVault();
}

async function openKeychain(): Promise<KeyValueStore> {
  const { SecureStorage, KeychainAccess } = await import('@aparajita/capacitor-secure-storage');
  // A message may wake the app while an iPhone is locked. Backups still don't get the secrets.
  await SecureStorage.setDefaultKeychainAccess(KeychainAccess.afterFirstUnlockThisDeviceOnly);
  const keys = await SecureStorage.keys();
  if (keys.length === 0) await refuseClosed(SecureStorage);
  const entries: [string, string][] = [];
  for (const key of keys) {
    const read = () => SecureStorage.getItem(key);
    // Android's keystore fails now and then for a moment. What it can't open twice is lost.
    const value = await read().catch(() =>
      pause(100)
        .then(read)
        .catch(() => null),
    );
    if (value !== null) entries.push([key, value]);
  }
  return writeThrough(entries, {
    write: (key, value) => SecureStorage.setItem(key, value),
    remove: (key) => SecureStorage.removeItem(key),
  });
}

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * Until an iPhone is unlocked for the first time after its start, its keychain seems to be empty, and the
 * user would seem to be signed out. Only writing fails then, so this tries to write.
 */
async function refuseClosed(keychain: SecureStoragePlugin): Promise<void> {
  if (Capacitor.getPlatform() !== 'ios') return;
  const isClosed = await keychain.setItem('isOpen', '').then(
    () => false,
    (error) => String(error).includes(INTERACTION_NOT_ALLOWED),
  );
  if (isClosed) throw new Error('The keychain is closed until the phone is unlocked');
  await keychain.removeItem('isOpen').catch(() => {});
}

/** The system's number for it. */
const INTERACTION_NOT_ALLOWED = '-25308';
