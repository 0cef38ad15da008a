import { createQueue } from './createQueue';

/**
 * Stores strings by key. Reads are synchronous and come from memory. Writes also go to the device.
 */
export interface KeyValueStore {
  keys(): readonly string[];
  read(key: string): string | undefined;
  /**
   * Reads the value from the device, because another tab may have changed it. Doesn't update the
   * value in memory.
   */
  readFromDevice?(key: string): Promise<string | undefined>;
  /**
   * Updates the value in memory immediately. The promise resolves when the device has stored it.
   */
  write(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

interface DeviceStorage {
  write(key: string, value: string): Promise<unknown>;
  remove(key: string): Promise<unknown>;
  /** Reads the stored value. This method is only needed if other tabs write to the same storage. */
  read?(key: string): Promise<string | undefined>;
}

/**
 * Creates a store from the loaded entries. Writes reach the device in order, so that the last value
 * wins.
 */
export function createCachedStore(
  loadedEntries: Iterable<readonly [string, string]>,
  device: DeviceStorage,
): KeyValueStore {
  const values = new Map(loadedEntries);
  const runInOrder = createQueue();
  return {
    keys: () => [...values.keys()],
    read: (key) => values.get(key),
    readFromDevice: (key) =>
      runInOrder(async () => (device.read ? device.read(key) : values.get(key))),
    async write(key, value) {
      values.set(key, value);
      await runInOrder(() => device.write(key, value));
    },
    async remove(key) {
      values.delete(key);
      await runInOrder(() => device.remove(key));
    },
  };
}

/** Creates a store without persistence, for tests and as a fallback. */
export function memoryStore(entries: Readonly<Record<string, string>> = {}): KeyValueStore {
  const doNothing = async () => {};
  return createCachedStore(Object.entries(entries), { write: doNothing, remove: doNothing });
}
