import type { SecureStoragePlugin } from '@aparajita/capacitor-secure-storage';
import { Capacitor } from '@capacitor/core';
import { openEncryptedStore } from './browserVault';
import { createCachedStore, type KeyValueStore } from './keyValueStore';

/** Opens the storage for secrets: the keychain of phones, or an encrypted database in browsers. */
export async function openSecureStorage(): Promise<KeyValueStore> {
  return Capacitor.isNativePlatform() ? openKeychain() : openEncryptedStore();
}

async function openKeychain(): Promise<KeyValueStore> {
  const { SecureStorage, KeychainAccess } = await import('@aparajita/capacitor-secure-storage');
  // Push messages can start the app while the iPhone is locked. This setting allows access then,
  // and excludes the secrets from backups.
  await SecureStorage.setDefaultKeychainAccess(KeychainAccess.afterFirstUnlockThisDeviceOnly);
  const keys = await retryBriefly(() => SecureStorage.keys());
  if (keys.length === 0) await rejectIfLocked(SecureStorage);
  const entries: [string, string][] = [];
  for (const key of keys) {
    // Ignore values that can't be decrypted. They are lost.
    const value = await retryBriefly(() => SecureStorage.getItem(key)).catch(() => null);
    if (value !== null) entries.push([key, value]);
  }
  return createCachedStore(entries, {
    // If the keychain rejects a value, it lasts until the app closes, as in browsers.
    write: (key, value) => retryBriefly(() => SecureStorage.setItem(key, value)).catch(() => {}),
    remove: (key) => retryBriefly(() => SecureStorage.removeItem(key)),
  });
}

/** Retries three times, because Android's keystore sometimes fails for a moment. */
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
 * Throws if the iOS keychain is locked. After a restart of the iPhone, the keychain seems empty
 * until the first unlock, so the user would seem to be signed out. Only writing fails then, so this
 * function tries to write.
 */
async function rejectIfLocked(keychain: SecureStoragePlugin): Promise<void> {
  if (Capacitor.getPlatform() !== 'ios') return;
  const isLocked = await keychain.setItem('isOpen', '').then(
    () => false,
    (error) => String(error).includes(INTERACTION_NOT_ALLOWED),
  );
  if (isLocked) throw new Error('The keychain is closed until the phone is unlocked');
  await keychain.removeItem('isOpen').catch(() => {});
}

/** The error code of iOS for a locked keychain (`errSecInteractionNotAllowed`). */
const INTERACTION_NOT_ALLOWED = '-25308';
