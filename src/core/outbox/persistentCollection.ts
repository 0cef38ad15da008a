import { Observable } from '#/core/observable';
import type { KeyValueStore } from '#/platform/keyValueStore';
import { createId } from '#/platform/tab';

/** The storage for unsent data, with the current tab and user. */
export interface StorageContext {
  readonly store: KeyValueStore;
  readonly tab: string;
  /** Returns a hash of the signed-in user's id, or an empty string. */
  readonly owner: () => string;
}

export interface StoredEntry {
  readonly id: string;
  readonly owner: string;
  readonly createdAt: number;
  /** The tab that has claimed the entry, until its page closes. */
  readonly tab?: string;
  readonly claimedAt: number;
}

/**
 * Stores entries that survive a reload. Each has its own storage key, so that tabs don't overwrite
 * each other's entries. Users only see their own entries.
 */
export class PersistentCollection<T extends StoredEntry> {
  /** Increases with each change by this page, so that views can subscribe to entries. */
  readonly changeCount = new Observable(0);
  /**
   * The ids that this page has claimed. Those that it claimed before a reload are missing, so they
   * are orphaned.
   */
  readonly #claimed = new Set<string>();

  constructor(
    private readonly keyPrefix: string,
    private readonly context: StorageContext,
    /** Milliseconds after which a tab that crashed counts as closed. */
    private readonly orphanedAfter: number,
  ) {}

  /** The entries of the current user, oldest first. */
  get all(): readonly T[] {
    const entries = this.#ids.flatMap((id) => this.find(id) ?? []);
    return entries.filter(this.isOwn).sort((a, b) => a.createdAt - b.createdAt);
  }

  get #ids(): readonly string[] {
    const keys = this.context.store.keys().filter((key) => key.startsWith(this.keyPrefix));
    return keys.map((key) => key.slice(this.keyPrefix.length));
  }

  /** Returns an entry, or `undefined` if it doesn't exist or is damaged. */
  find(id: string): T | undefined {
    try {
      return JSON.parse(this.context.store.read(this.keyPrefix + id) ?? '') ?? undefined;
    } catch {
      return undefined;
    }
  }

  /** Whether the entry belongs to the signed-in user. After the end of a session, none does. */
  readonly isOwn = ({ owner }: StoredEntry): boolean => owner === this.context.owner();

  add(entry: Omit<T, keyof StoredEntry>): T {
    const { owner, tab } = this.context;
    const now = Date.now();
    const times = { createdAt: now, claimedAt: now };
    const newEntry = { ...entry, id: createId(), owner: owner(), ...times, tab };
    this.#claimed.add(newEntry.id);
    this.#write(newEntry as unknown as T);
    return newEntry as unknown as T;
  }

  /** Changes some fields of an entry. Does nothing if the entry was deleted. */
  update(id: string, changes: Partial<T>): void {
    const entry = this.find(id);
    if (entry) this.#write({ ...entry, ...changes });
  }

  #write(entry: T): void {
    this.context.store.write(this.keyPrefix + entry.id, JSON.stringify(entry)).catch(() => {});
    this.changeCount.set(this.changeCount.value + 1);
  }

  remove(id: string): void {
    this.#claimed.delete(id);
    this.context.store.remove(this.keyPrefix + id).catch(() => {});
    this.changeCount.set(this.changeCount.value + 1);
  }

  /** Whether the page that claimed the entry has closed, in this tab or another. */
  isOrphaned({ id, tab, claimedAt }: StoredEntry): boolean {
    if (this.#claimed.has(id)) return false;
    return !tab || tab === this.context.tab || Date.now() - claimedAt > this.orphanedAfter;
  }

  /** Makes this page responsible for the entry, so that no other one continues with it. */
  claim(id: string): void {
    this.#claimed.add(id);
    this.update(id, { tab: this.context.tab, claimedAt: Date.now() } as Partial<T>);
  }

  release(id: string): void {
    this.#claimed.delete(id);
    this.update(id, { tab: undefined } as Partial<T>);
  }

  /** Whether no other tab has claimed the entry. */
  isAvailable(entry: StoredEntry): boolean {
    return this.#claimed.has(entry.id) || this.isOrphaned(entry);
  }

  /** Whether the page has released the entry because it is closing, or the entry was deleted. */
  isReleased(id: string): boolean {
    return this.find(id)?.tab !== this.context.tab;
  }

  /**
   * Lets the next page claim all entries when this one closes, except those that another tab has
   * claimed since. If the browser restores this page from its back/forward cache, they still belong
   * to it.
   */
  releaseOnClose(): void {
    for (const id of this.#claimed)
      if (!this.isReleased(id)) this.update(id, { tab: undefined } as Partial<T>);
  }

  /** Deletes the matching entries of all users, and damaged ones. */
  removeAll(isRemoved: (entry: T) => boolean = () => true): void {
    for (const id of this.#ids) {
      const entry = this.find(id);
      if (!entry || isRemoved(entry)) this.remove(id);
    }
  }
}
