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
 * A browser has no keychain. Secrets are encrypted with a key that its database stores but never hands out,
 * not even to this app: a copy of the stored data is worthless without this browser. Where the browser
 * offers no cryptography (plain http from another host), no database or no room in it, secrets live in memory
 * only.
 */
export async function openEncryptedStore(): Promise<KeyValueStore> {
  if (!globalThis.crypto?.subtle) return memoryStore();
  try {
    // Who is signed in would have to do it again, so a slow device gets more time.
    const isInUse = readBeforeStart('isLoggedIn') === 'true';
    const box = openObjectStore('vault', 'secrets', isInUse ? 20_000 : undefined);
    const storedValues = new Map(await entries<string, CryptoKey | EncryptedValue>(box));
    const storedKey = storedValues.get(KEY_NAME) as CryptoKey | undefined;
    storedValues.delete(KEY_NAME);
    // Without a key there are no secrets yet, and opening doesn't wait until it is made. Some browsers keep
    // none in their private windows.
    const key = storedKey ?? makeKey(box).catch(() => undefined);
    const secrets = storedKey
      ? await decryptAll(storedValues as Map<string, EncryptedValue>, storedKey)
      : [];
    return createCachedStore(secrets, {
      async write(name, value) {
        const encryptionKey = await key;
        if (encryptionKey)
          await set(name, await encrypt(value, encryptionKey), box).catch(() => {});
      },
      remove: (name) => del(name, box),
      async read(name) {
        const encryptionKey = await key;
        const sealed = await get<EncryptedValue>(name, box).catch(() => undefined);
        return encryptionKey && sealed && decrypt(sealed, encryptionKey).catch(() => undefined);
      },
    });
  } catch {
    return memoryStore();
  }
}

/** Of two tabs that start together, both take the key of the first. */
async function makeKey(box: UseStore): Promise<CryptoKey | undefined> {
  const usages = ['encrypt', 'decrypt'] as const;
  const key = await crypto.subtle.generateKey({ name: algorithm, length: 256 }, false, usages);
  await box('readwrite', (objectStore) => promisifyRequest(objectStore.add(key, KEY_NAME))).catch(
    () => {},
  );
  return get<CryptoKey>(KEY_NAME, box);
}

/** What this key can't open was sealed by one that is gone, and is worth nothing. */
async function decryptAll(
  storedValues: Map<string, EncryptedValue>,
  key: CryptoKey,
): Promise<[string, string][]> {
  const open = async ([name, sealed]: [string, EncryptedValue]): Promise<[string, string][]> => {
    const value = await decrypt(sealed, key).catch(() => undefined);
    return value === undefined ? [] : [[name, value]];
  };
  return (await Promise.all([...storedValues].map(open))).flat();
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
