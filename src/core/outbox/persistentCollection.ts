import type { KeyValueStore } from '#/platform/keyValueStore';
import { createId } from '#/platform/tab';

/** The storage for unsent data, with the current tab and user. */
export interface StorageContext {
  readonly store: KeyValueStore;
  readonly tab: string;
  /** Returns a hash of the signed-in user's id, or an empty string. */
  readonly owner: () => string;
  /** Returns the number of sign-outs since the page was loaded. */
  readonly signOutCount: () => number;
}

export interface StoredEntry {
  readonly id: string;
  readonly owner: string;
  /** The time when the entry was added or completed. */
  readonly at: number;
  /** The tab that has claimed the entry, until its page closes. */
  readonly tab?: string;
}

/**
 * Stores entries that survive a reload. Each has its own storage key, so that tabs don't overwrite
 * each other's entries. Users only see their own entries.
 */
export class PersistentCollection<T extends StoredEntry> {
  /**
   * The ids that this page has claimed. Those that it claimed before a reload are missing, so they
   * are orphaned.
   */
  readonly #claimed = new Set<string>();

  constructor(
    private readonly keyPrefix: string,
    readonly context: StorageContext,
    /** Milliseconds after which a tab that crashed counts as closed. */
    private readonly orphanedAfter: number,
  ) {}

  /** The entries of the current user, oldest first. */
  get all(): readonly T[] {
    const { store, owner } = this.context;
    const currentUser = owner();
    if (!currentUser) return [];
    return store
      .keys()
      .filter((key) => key.startsWith(this.keyPrefix))
      .flatMap((key) => readEntry<T>(store, key) ?? [])
      .filter((entry) => entry.owner === currentUser)
      .sort((a, b) => a.at - b.at);
  }

  find(id: string): T | undefined {
    return readEntry(this.context.store, this.keyPrefix + id);
  }

  add(entry: Omit<T, 'id' | 'owner' | 'at' | 'tab'>, id = createId()): T {
    const { owner, tab } = this.context;
    const newEntry = { ...entry, id, owner: owner(), at: Date.now(), tab } as unknown as T;
    this.#claimed.add(newEntry.id);
    this.write(newEntry);
    return newEntry;
  }

  private write(entry: T): void {
    void this.context.store.write(this.keyPrefix + entry.id, JSON.stringify(entry)).catch(() => {});
  }

  /** Changes some fields of an entry. Does nothing if another tab has removed it. */
  update(id: string, changes: Partial<T>): void {
    const entry = this.find(id);
    if (entry) this.write({ ...entry, ...changes });
  }

  /** Replaces an entry. Does nothing if another tab has removed it. */
  replace(entry: T): void {
    if (this.find(entry.id)) this.write(entry);
  }

  /** Stores a removed entry again, for the next page that claims it. */
  putBack(entry: T): void {
    this.write({ ...entry, tab: undefined });
  }

  remove(id: string): void {
    this.#claimed.delete(id);
    void this.context.store.remove(this.keyPrefix + id).catch(() => {});
  }

  /** Whether the page that claimed the entry has closed, in this tab or another. */
  isOrphaned({ id, tab, at }: T): boolean {
    if (this.#claimed.has(id)) return false;
    return !tab || tab === this.context.tab || Date.now() - at > this.orphanedAfter;
  }

  /** Makes this page responsible for the entry, so that no other one resumes it. */
  claim(id: string): void {
    this.#claimed.add(id);
    this.update(id, { tab: this.context.tab } as Partial<T>);
  }

  release(id: string): void {
    this.#claimed.delete(id);
    this.update(id, { tab: undefined } as Partial<T>);
  }

  /** Releases all entries, for example because the session has expired. */
  releaseAll(): void {
    for (const id of this.#claimed) this.release(id);
  }

  /**
   * Lets the next page claim all entries when this one closes. If the browser restores this page
   * from its back/forward cache, they still belong to it.
   */
  releaseOnClose(): void {
    for (const id of this.#claimed) this.update(id, { tab: undefined } as Partial<T>);
  }

  removeAll(predicate: (entry: T) => boolean = () => true): void {
    const { store } = this.context;
    for (const key of store.keys()) {
      if (!key.startsWith(this.keyPrefix)) continue;
      const entry = readEntry<T>(store, key);
      if (!entry || predicate(entry)) this.remove(key.slice(this.keyPrefix.length));
    }
  }
}

function readEntry<T>(store: KeyValueStore, key: string): T | undefined {
  try {
    return JSON.parse(store.read(key) ?? '') ?? undefined;
  } catch {
    return undefined;
  }
}
