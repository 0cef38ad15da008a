import { del, entries, get, promisifyRequest, set, type UseStore } from 'idb-keyval';
import { openBox } from './database';
import { type KeyValueStore, memoryStore, writeThrough } from './keyValueStore';
import { readAtOnce } from './preferences';

const keyName = 'key';
const algorithm = 'AES-GCM';

interface Sealed {
  readonly vector: Uint8Array<ArrayBuffer>;
  readonly content: ArrayBuffer;
}

/**
 * A browser has no keychain. Secrets are encrypted with a key that its database stores but never hands out,
 * not even to this app: a copy of the stored data is worthless without this browser. Where the browser
 * offers no cryptography (plain http from another host), no database or no room in it, secrets live in memory
 * only.
 */
export async function openVault(): Promise<KeyValueStore> {
  if (!globalThis.crypto?.subtle) return memoryStore();
  try {
    // Who is signed in would have to do it again, so a slow device gets more time.
    const isInUse = readAtOnce('isLoggedIn') === 'true';
    const box = openBox('vault', 'secrets', isInUse ? 20_000 : undefined);
    const kept = new Map(await entries<string, CryptoKey | Sealed>(box));
    const known = kept.get(keyName) as CryptoKey | undefined;
    kept.delete(keyName);
    // Without a key there are no secrets yet, and opening doesn't wait until it is made. Some browsers keep
    // none in their private windows.
    const key = known ?? makeKey(box).catch(() => undefined);
    const secrets = known ? await unsealAll(kept as Map<string, Sealed>, known) : [];
    return writeThrough(secrets, {
      async write(name, value) {
        const own = await key;
        if (own) await set(name, await seal(value, own), box).catch(() => {});
      },
      remove: (name) => del(name, box),
      async read(name) {
        const own = await key;
        const sealed = await get<Sealed>(name, box).catch(() => undefined);
        return own && sealed && unseal(sealed, own).catch(() => undefined);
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
  await box('readwrite', (kept) => promisifyRequest(kept.add(key, keyName))).catch(() => {});
  return get<CryptoKey>(keyName, box);
}

/** What this key can't open was sealed by one that is gone, and is worth nothing. */
async function unsealAll(kept: Map<string, Sealed>, key: CryptoKey): Promise<[string, string][]> {
  const open = async ([name, sealed]: [string, Sealed]): Promise<[string, string][]> => {
    const value = await unseal(sealed, key).catch(() => undefined);
    return value === undefined ? [] : [[name, value]];
  };
  return (await Promise.all([...kept].map(open))).flat();
}

async function seal(value: string, key: CryptoKey): Promise<Sealed> {
  const vector = crypto.getRandomValues(new Uint8Array(12));
  const text = new TextEncoder().encode(value);
  const content = await crypto.subtle.encrypt({ name: algorithm, iv: vector }, key, text);
  return { vector, content };
}

async function unseal({ vector, content }: Sealed, key: CryptoKey): Promise<string> {
  const text = await crypto.subtle.decrypt({ name: algorithm, iv: vector }, key, content);
  return new TextDecoder().decode(text);
}
