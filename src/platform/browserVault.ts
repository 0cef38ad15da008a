import { del, entries, get, promisifyRequest, set, type UseStore } from 'idb-keyval';
import { openObjectStore } from './database';
import { createCachedStore, type KeyValueStore, memoryStore } from './keyValueStore';
import { readBeforeStart } from './preferences';

const KEY_NAME = 'key';
const algorithm = 'AES-GCM';

interface EncryptedValue {
  readonly vector: Uint8Array<ArrayBuffer>;
  readonly content: ArrayBuffer;
}

/**
 * Opens a store for secrets in browsers, which have no keychain. The secrets are encrypted with a
 * key that can't be exported, so a copy of the database is useless in another browser. They are
 * stored in memory only if the browser has no Web Crypto API (as on http pages), no database or no
 * free space.
 */
export async function openEncryptedStore(): Promise<KeyValueStore> {
  if (!globalThis.crypto?.subtle) return memoryStore();
  try {
    // After a timeout, signed-in users would have to sign in again. Give slow devices more time.
    const isInUse = readBeforeStart('isLoggedIn') === 'true';
    const store = openObjectStore('vault', 'secrets', isInUse ? 20_000 : undefined);
    const storedValues = new Map(await entries<string, CryptoKey | EncryptedValue>(store));
    const storedKey = storedValues.get(KEY_NAME) as CryptoKey | undefined;
    storedValues.delete(KEY_NAME);
    // Without a stored key, there are no secrets yet, so don't wait for the new one. In private
    // windows, some browsers can't store it.
    const key = storedKey ?? makeKey(store).catch(() => undefined);
    const secrets = storedKey
      ? await decryptAll(storedValues as Map<string, EncryptedValue>, storedKey)
      : [];
    return createCachedStore(secrets, {
      async write(name, value) {
        const encryptionKey = await key;
        if (encryptionKey)
          await set(name, await encrypt(value, encryptionKey), store).catch(() => {});
      },
      remove: (name) => del(name, store),
      async read(name) {
        const encryptionKey = await key;
        const encryptedValue = await get<EncryptedValue>(name, store).catch(() => undefined);
        return (
          encryptionKey &&
          encryptedValue &&
          decrypt(encryptedValue, encryptionKey).catch(() => undefined)
        );
      },
    });
  } catch {
    return memoryStore();
  }
}

/** Creates the key. If two tabs start at the same time, both use the key that was stored first. */
async function makeKey(store: UseStore): Promise<CryptoKey | undefined> {
  const usages = ['encrypt', 'decrypt'] as const;
  const key = await crypto.subtle.generateKey({ name: algorithm, length: 256 }, false, usages);
  await store('readwrite', (objectStore) => promisifyRequest(objectStore.add(key, KEY_NAME))).catch(
    () => {},
  );
  return get<CryptoKey>(KEY_NAME, store);
}

/** Skips values that were encrypted with a lost key. */
async function decryptAll(
  storedValues: Map<string, EncryptedValue>,
  key: CryptoKey,
): Promise<[string, string][]> {
  const decryptEntry = async ([name, encryptedValue]: [string, EncryptedValue]): Promise<
    [string, string][]
  > => {
    const value = await decrypt(encryptedValue, key).catch(() => undefined);
    return value === undefined ? [] : [[name, value]];
  };
  return (await Promise.all([...storedValues].map(decryptEntry))).flat();
}

async function encrypt(value: string, key: CryptoKey): Promise<EncryptedValue> {
  const vector = crypto.getRandomValues(new Uint8Array(12));
  const text = new TextEncoder().encode(value);
  const content = await crypto.subtle.encrypt({ name: algorithm, iv: vector }, key, text);
  return { vector, content };
}

async function decrypt({ vector, content }: EncryptedValue, key: CryptoKey): Promise<string> {
  const text = await crypto.subtle.decrypt({ name: algorithm, iv: vector }, key, content);
  return new TextDecoder().decode(text);
}
