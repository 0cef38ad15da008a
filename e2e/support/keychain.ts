interface Entry {
  readonly data: string;
  readonly access: number;
}

type Key = { readonly prefixedKey: string };

/** The plugin's numbers for entries that can be read while the phone is locked. */
const AFTER_FIRST_UNLOCK = [2, 3];

/** Simulates the iOS keychain, which reports unreadable entries as missing. */
export class Keychain {
  /** `just started`: the phone hasn't been unlocked since it was turned on. */
  phone: 'open' | 'locked' | 'just started' = 'open';
  private readonly entries = new Map<string, Entry>();

  readonly replies = {
    'SecureStorage.internalGetPrefixedKeys': () => ({
      keys: [...this.entries.keys()].filter((key) => this.find(key)),
    }),
    'SecureStorage.internalGetItem': ({ prefixedKey }: Key) => ({
      data: this.find(prefixedKey)?.data ?? null,
    }),
    'SecureStorage.internalSetItem': ({ prefixedKey, ...entry }: Key & Entry) => {
      if (!this.isReadable(entry)) throw new Error('An OS error occurred (-25308)');
      this.entries.set(prefixedKey, entry);
    },
    'SecureStorage.internalRemoveItem': ({ prefixedKey }: Key) => ({
      success: this.entries.delete(prefixedKey),
    }),
  };

  private find(key: string): Entry | undefined {
    const entry = this.entries.get(key);
    return entry && this.isReadable(entry) ? entry : undefined;
  }

  private isReadable({ access }: Entry): boolean {
    if (this.phone === 'open') return true;
    return this.phone === 'locked' && AFTER_FIRST_UNLOCK.includes(access);
  }
}
