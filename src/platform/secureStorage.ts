import type { SecureStoragePlugin } from '@aparajita/capacitor-secure-storage';
import { Capacitor } from '@capacitor/core';
import { openEncryptedStore } from './browserVault';
import { createCachedStore, type KeyValueStore } from './keyValueStore';

/** Small secrets, kept by the phone's keychain or sealed with a key that never leaves the browser. */
export async function openSecureStorage(): Promise<KeyValueStore> {
  return Capacitor.isNativePlatform() ? openKeychain() : openEncryptedStore();
}

async function openKeychain(): Promise<KeyValueStore> {
  const { SecureStorage, KeychainAccess } = await import('@aparajita/capacitor-secure-storage');
  // A message may wake the app while an iPhone is locked. Backups still don't get the secrets.
  await SecureStorage.setDefaultKeychainAccess(KeychainAccess.afterFirstUnlockThisDeviceOnly);
  const keys = await retryBriefly(() => SecureStorage.keys());
  if (keys.length === 0) await rejectIfLocked(SecureStorage);
  const entries: [string, string][] = [];
  for (const key of keys) {
    // What it can't open for so long is lost.
    const value = await retryBriefly(() => SecureStorage.getItem(key)).catch(() => null);
    if (value !== null) entries.push([key, value]);
  }
  return createCachedStore(entries, {
    // As in a browser: what the device doesn't take lasts as long as the app runs.
    write: (key, value) => retryBriefly(() => SecureStorage.setItem(key, value)).catch(() => {}),
    remove: (key) => retryBriefly(() => SecureStorage.removeItem(key)),
  });
}

/** Android's keystore fails now and then for a moment. */
async function retryBriefly<T>(step: () => Promise<T>): Promise<T> {
  for (const milliseconds of [100, 200, 400]) {
    try {
      return await step();
    } catch {
      await new Promise((resolve) => setTimeout(resolve, milliseconds));
    }
  }
  return step();
}

/**
 * Until an iPhone is unlocked for the first time after its start, its keychain seems to be empty, and the
 * user would seem to be signed out. Only writing fails then, so this tries to write.
 */
async function rejectIfLocked(keychain: SecureStoragePlugin): Promise<void> {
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
