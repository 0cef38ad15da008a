import { Observable } from '#/core/observable';
import { type KeyValueStore, memoryStore } from '#/platform/keyValueStore';
import { preferenceTable } from './preferenceTable';
import type { Preference } from './preferenceTypes';

type PreferenceTable = typeof preferenceTable;
export type PreferenceKey = keyof PreferenceTable;
export type PreferenceValue<K extends PreferenceKey> =
  PreferenceTable[K] extends Preference<infer T> ? T : never;

/** What the user has begun or sent outlives their session, and has a home that looks after it. */
export const UNSENT_DATA_PREFIX = 'work.';

interface UserData {
  listUserDetails(): Promise<readonly object[]>;
  clearUserDetails(): Promise<void>;
}

/** The app's settings and session: read at once, written through to the device. */
export class AppPreferences {
  /** How often anything has changed, for views that follow a setting. */
  readonly changeCount = new Observable(0);

  constructor(
    /** For keys that only the running app can know; they go with the session. */
    readonly plain: KeyValueStore,
    private readonly secure: KeyValueStore,
    private readonly userData: UserData,
  ) {}

  /**
   * Takes secrets over that an older version left in the plain store, and finishes a sign-out that was cut
   * short.
   */
  static async open(
    plain: KeyValueStore,
    secure: KeyValueStore,
    userData: UserData,
  ): Promise<AppPreferences> {
    // An iPhone keeps the secrets of an app that was deleted for its next installation. The user's details go
    // with the app: where they are, only the settings can't be read. A message that wakes the app before the
    // phone's first unlocking finds them empty, and so does everything until that app is ended.
    const isLeftBehind =
      plain.keys().length === 0 &&
      secure.keys().length > 0 &&
      (await userData.listUserDetails()).length === 0;
    for (const key of plain.keys()) {
      const plainValue = plain.read(key);
      if (plainValue === undefined || !findPreference(key)?.secure) continue;
      if (secure.read(key) === undefined) await secure.write(key, plainValue);
      await plain.remove(key);
    }
    const preferences = new AppPreferences(plain, secure, userData);
    const isCutShort = preferences.get('is_signing_out') && !preferences.get('isLoggedIn');
    if (isLeftBehind || isCutShort) preferences.clearSession().catch(() => {});
    return preferences;
  }

  get<K extends PreferenceKey>(key: K): PreferenceValue<K> {
    return this.decode(key, this.storeFor(key).read(key));
  }

  /** What another tab of this browser has made of it: each knows the secrets only as it found them. */
  async readFromDevice<K extends PreferenceKey>(key: K): Promise<PreferenceValue<K>> {
    const store = this.storeFor(key);
    return this.decode(
      key,
      store.readFromDevice ? await store.readFromDevice(key) : store.read(key),
    );
  }

  private decode<K extends PreferenceKey>(key: K, stored: string | undefined): PreferenceValue<K> {
    const preference = findPreference(key) as Preference<PreferenceValue<K>>;
    if (stored === undefined) return preference.getDefault();
    try {
      return preference.decode(stored);
    } catch {
      return preference.getDefault();
    }
  }

  set<K extends PreferenceKey>(key: K, value: PreferenceValue<K>): Promise<void> {
    return this.countChange(this.write(key, value));
  }

  /** Sets several at once, so that no view sees only some of them. */
  async setAll<K extends PreferenceKey>(
    values: { readonly [Key in K]: PreferenceValue<Key> },
  ): Promise<void> {
    const keys = Object.keys(values) as K[];
    await this.countChange(Promise.all(keys.map((key) => this.write(key, values[key]))));
  }

  remove(key: PreferenceKey): Promise<void> {
    return this.countChange(this.storeFor(key).remove(key));
  }

  /** Removes the session and what belonged to its user, wherever it is kept. */
  async clearSession(): Promise<void> {
    const begun = this.set('is_signing_out', true);
    const removals = [this.plain, this.secure].flatMap((store) =>
      store
        .keys()
        .filter((key) => findPreference(key)?.session ?? !key.startsWith(UNSENT_DATA_PREFIX))
        .map((key) => store.remove(key)),
    );
    await this.countChange(Promise.all([begun, ...removals, this.userData.clearUserDetails()]));
    await this.remove('is_signing_out');
  }

  private write<K extends PreferenceKey>(key: K, value: PreferenceValue<K>): Promise<void> {
    const preference = findPreference(key) as Preference<PreferenceValue<K>>;
    return this.storeFor(key).write(key, preference.encode(value));
  }

  /** Reads see a change at once, though it has yet to reach the device. */
  private countChange<T>(change: Promise<T>): Promise<T> {
    this.changeCount.set(this.changeCount.value + 1);
    return change;
  }

  private storeFor(key: PreferenceKey): KeyValueStore {
    return preferenceTable[key].secure ? this.secure : this.plain;
  }
}

function findPreference(key: string): Preference<unknown> | undefined {
  const table = preferenceTable as unknown as Readonly<Record<string, Preference<unknown>>>;
  return Object.hasOwn(table, key) ? table[key] : undefined;
}

/** Preferences that forget everything with the process, for tests. */
export function memoryPreferences(): AppPreferences {
  return new AppPreferences(memoryStore(), memoryStore(), {
    listUserDetails: async () => [],
    clearUserDetails: async () => {},
  });
}
