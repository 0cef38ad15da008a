import { createQueue } from './createQueue';

/** Texts by key: read at once from memory, written through to the device. */
export interface KeyValueStore {
  keys(): readonly string[];
  read(key: string): string | undefined;
  /** As `read`, where another tab may have written since. The values in memory stay as they are. */
  readFromDevice?(key: string): Promise<string | undefined>;
  /** Reads see the new value at once; the promise waits for the device. */
  write(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

interface DeviceStorage {
  write(key: string, value: string): Promise<unknown>;
  remove(key: string): Promise<unknown>;
  /** Only where others write to it as well. */
  read?(key: string): Promise<string | undefined>;
}

/** A store over what was loaded. Changes reach the device in order, so that the last one stays. */
export function createCachedStore(
  loaded: Iterable<readonly [string, string]>,
  backing: DeviceStorage,
): KeyValueStore {
  const values = new Map(loaded);
  const inOrder = createQueue();
  return {
    keys: () => [...values.keys()],
    read: (key) => values.get(key),
    readFromDevice: (key) =>
      inOrder(async () => (backing.read ? backing.read(key) : values.get(key))),
    async write(key, value) {
      values.set(key, value);
      await inOrder(() => backing.write(key, value));
    },
    async remove(key) {
      values.delete(key);
      await inOrder(() => backing.remove(key));
    },
  };
}

/** Forgets everything with the process: for tests, and where nothing may be kept. */
export function memoryStore(entries: Readonly<Record<string, string>> = {}): KeyValueStore {
  const nothing = async () => {};
  return createCachedStore(Object.entries(entries), { write: nothing, remove: nothing });
}
