import type { KeyValueStore } from '#/platform/keyValueStore';
import { createId } from '#/platform/tab';

/** Where what people do is kept: on this device, as this user, in this tab. */
export interface StorageContext {
  readonly store: KeyValueStore;
  readonly tab: string;
  /** Stands for the signed-in user without naming them; empty while nobody is known. */
  readonly owner: () => string;
  /** How many users have signed out here. */
  readonly signOutCount: () => number;
}

export interface StoredEntry {
  readonly id: string;
  readonly owner: string;
  readonly at: number;
  /** The tab that looks after it; none once its page has closed. */
  readonly tab?: string;
}

/**
 * Things that outlive the page that made them, each under a key of its own, so that tabs never write over
 * one another. Only their owner finds them.
 */
export class PersistentCollection<T extends StoredEntry> {
  /** Those that this page looks after, to know them from what it had left before it was loaded again. */
  readonly #claimed = new Set<string>();

  constructor(
    private readonly keyPrefix: string,
    readonly context: StorageContext,
    /** After so many milliseconds, a tab that was ended without a word counts as closed. */
    private readonly orphanedAfter: number,
  ) {}

  /** In the order in which they were made. */
  get all(): readonly T[] {
    const { store, owner } = this.context;
    const mine = owner();
    if (!mine) return [];
    return store
      .keys()
      .filter((key) => key.startsWith(this.keyPrefix))
      .flatMap((key) => readEntry<T>(store, key) ?? [])
      .filter((entry) => entry.owner === mine)
      .sort((a, b) => a.at - b.at);
  }

  find(id: string): T | undefined {
    return readEntry(this.context.store, this.keyPrefix + id);
  }

  /** Keeps something new, which this tab looks after. */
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

  /** What has gone meanwhile doesn't come back. */
  update(id: string, changes: Partial<T>): void {
    const entry = this.find(id);
    if (entry) this.write({ ...entry, ...changes });
  }

  /** The same, of the whole. */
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

  /** Whether its page has closed, in this tab or another. */
  isOrphaned({ id, tab, at }: T): boolean {
    if (this.#claimed.has(id)) return false;
    return !tab || tab === this.context.tab || Date.now() - at > this.orphanedAfter;
  }

  /** This page looks after it from now on. */
  claim(id: string): void {
    this.#claimed.add(id);
    this.update(id, { tab: this.context.tab } as Partial<T>);
  }

  release(id: string): void {
    this.#claimed.delete(id);
    this.update(id, { tab: undefined } as Partial<T>);
  }

  /** The page is about to close: whoever comes next looks after what is there. */
  releaseAll(): void {
    for (const id of this.#claimed) this.update(id, { tab: undefined } as Partial<T>);
  }

  removeAll(isOver: (entry: T) => boolean = () => true): void {
    const { store } = this.context;
    for (const key of store.keys()) {
      if (!key.startsWith(this.keyPrefix)) continue;
      const entry = readEntry<T>(store, key);
      if (!entry || isOver(entry)) this.remove(key.slice(this.keyPrefix.length));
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
