import { Observable } from '#/core/observable';
import { type KeyValueStore, memoryStore } from '#/platform/keyValueStore';
import { preferenceTable } from './preferenceTable';
import type { Preference } from './preferenceTypes';

type PreferenceTable = typeof preferenceTable;
export type PreferenceKey = keyof PreferenceTable;
export type PreferenceValue<K extends PreferenceKey> =
  PreferenceTable[K] extends Preference<infer T> ? T : never;

/**
 * Keys with this prefix contain drafts and unsent data. They survive the session, and `core/outbox`
 * deletes them.
 */
export const UNSENT_DATA_PREFIX = 'work.';

interface UserData {
  listUserDetails(): Promise<readonly object[]>;
  clearUserDetails(): Promise<void>;
}

/** The app's settings and session. They are read from memory, and written to the device. */
export class AppPreferences {
  /** Increases with each change, so that views can subscribe to settings. */
  readonly changeCount = new Observable(0);

  constructor(
    /**
     * The unencrypted store. It can also contain keys that aren't in `preferenceTable`, which are
     * deleted with the session.
     */
    readonly plainStore: KeyValueStore,
    private readonly secure: KeyValueStore,
    private readonly userData: UserData,
  ) {}

  /**
   * Opens the preferences. Moves secrets of older versions to the secure store, and completes an
   * interrupted sign-out.
   */
  static async open(
    plainStore: KeyValueStore,
    secure: KeyValueStore,
    userData: UserData,
  ): Promise<AppPreferences> {
    // iOS keeps an app's secrets after the app was deleted. They must not sign in the user of a new
    // installation. If the user's details still exist, the app wasn't deleted, but its settings
    // can't be read yet. This happens if a push message starts the app before the iPhone is
    // unlocked for the first time.
    const isFromDeletedApp =
      plainStore.keys().length === 0 &&
      secure.keys().length > 0 &&
      (await userData.listUserDetails()).length === 0;
    for (const key of plainStore.keys()) {
      const plainValue = plainStore.read(key);
      if (plainValue === undefined || !findPreference(key)?.secure) continue;
      if (secure.read(key) === undefined) await secure.write(key, plainValue);
      await plainStore.remove(key);
    }
    const preferences = new AppPreferences(plainStore, secure, userData);
    const wasInterrupted = preferences.get('is_signing_out') && !preferences.get('isLoggedIn');
    if (isFromDeletedApp || wasInterrupted) preferences.clearSession().catch(() => {});
    return preferences;
  }

  get<K extends PreferenceKey>(key: K): PreferenceValue<K> {
    return this.decode(key, this.storeFor(key).read(key));
  }

  /**
   * Reads the value from the device, because another tab may have changed it. Secrets in memory are
   * only those of this tab.
   */
  async readFromDevice<K extends PreferenceKey>(key: K): Promise<PreferenceValue<K>> {
    const store = this.storeFor(key);
    return this.decode(
      key,
      store.readFromDevice ? await store.readFromDevice(key) : store.read(key),
    );
  }

  private decode<K extends PreferenceKey>(
    key: K,
    storedValue: string | undefined,
  ): PreferenceValue<K> {
    const preference = findPreference(key) as Preference<PreferenceValue<K>>;
    if (storedValue === undefined) return preference.getDefault();
    try {
      return preference.decode(storedValue);
    } catch {
      return preference.getDefault();
    }
  }

  set<K extends PreferenceKey>(key: K, value: PreferenceValue<K>): Promise<void> {
    return this.notifyChange(this.write(key, value));
  }

  /** Sets several values together, so that views never see only some of them. */
  async setAll<K extends PreferenceKey>(
    values: { readonly [Key in K]: PreferenceValue<Key> },
  ): Promise<void> {
    const keys = Object.keys(values) as K[];
    await this.notifyChange(Promise.all(keys.map((key) => this.write(key, values[key]))));
  }

  remove(key: PreferenceKey): Promise<void> {
    return this.notifyChange(this.storeFor(key).remove(key));
  }

  /** Deletes the session and all data of its user. */
  async clearSession(): Promise<void> {
    const signOutMark = this.set('is_signing_out', true);
    const removals = [this.plainStore, this.secure].flatMap((store) =>
      store
        .keys()
        .filter((key) => findPreference(key)?.session ?? !key.startsWith(UNSENT_DATA_PREFIX))
        .map((key) => store.remove(key)),
    );
    await this.notifyChange(
      Promise.all([signOutMark, ...removals, this.userData.clearUserDetails()]),
    );
    await this.remove('is_signing_out');
  }

  private write<K extends PreferenceKey>(key: K, value: PreferenceValue<K>): Promise<void> {
    const preference = findPreference(key) as Preference<PreferenceValue<K>>;
    return this.storeFor(key).write(key, preference.encode(value));
  }

  /**
   * Notifies views immediately, because the new value can be read before the device has stored it.
   */
  private notifyChange<T>(change: Promise<T>): Promise<T> {
    this.changeCount.set(this.changeCount.value + 1);
    return change;
  }

  private storeFor(key: PreferenceKey): KeyValueStore {
    return preferenceTable[key].secure ? this.secure : this.plainStore;
  }
}

function findPreference(key: string): Preference<unknown> | undefined {
  const table = preferenceTable as unknown as Readonly<Record<string, Preference<unknown>>>;
  return Object.hasOwn(table, key) ? table[key] : undefined;
}

export function memoryPreferences(): AppPreferences {
  return new AppPreferences(memoryStore(), memoryStore(), {
    listUserDetails: async () => [],
    clearUserDetails: async () => {},
  });
}
