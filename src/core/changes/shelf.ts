import type { KeyValueStore } from '#/platform/keyValueStore';
import { newId } from '#/platform/tab';

/** Where what people do is kept: on this device, as this user, in this tab. */
export interface Place {
  readonly store: KeyValueStore;
  readonly tab: string;
  /** Stands for the signed-in user without naming them; empty while nobody is known. */
  readonly owner: () => string;
  /** How many users have signed out here. */
  readonly farewells: () => number;
}

export interface Kept {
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
export class Shelf<T extends Kept> {
  /** Those that this page looks after, to know them from what it had left before it was loaded again. */
  readonly #held = new Set<string>();

  constructor(
    private readonly name: string,
    readonly place: Place,
    /** After so many milliseconds, a tab that was ended without a word counts as closed. */
    private readonly patience: number,
  ) {}

  /** In the order in which they were made. */
  get all(): readonly T[] {
    const { store, owner } = this.place;
    const mine = owner();
    if (!mine) return [];
    return store
      .keys()
      .filter((key) => key.startsWith(this.name))
      .flatMap((key) => read<T>(store, key) ?? [])
      .filter((one) => one.owner === mine)
      .sort((a, b) => a.at - b.at);
  }

  find(id: string): T | undefined {
    return read(this.place.store, this.name + id);
  }

  /** Keeps something new, which this tab looks after. */
  add(one: Omit<T, 'id' | 'owner' | 'at' | 'tab'>, id = newId()): T {
    const { owner, tab } = this.place;
    const kept = { ...one, id, owner: owner(), at: Date.now(), tab } as unknown as T;
    this.#held.add(kept.id);
    this.write(kept);
    return kept;
  }

  private write(one: T): void {
    void this.place.store.write(this.name + one.id, JSON.stringify(one)).catch(() => {});
  }

  /** What has gone meanwhile doesn't come back. */
  change(id: string, changes: Partial<T>): void {
    const one = this.find(id);
    if (one) this.write({ ...one, ...changes });
  }

  /** The same, of the whole. */
  replace(one: T): void {
    if (this.find(one.id)) this.write(one);
  }

  /** Stores a removed entry again, for the next page that claims it. */
  putBack(one: T): void {
    this.write({ ...one, tab: undefined });
  }

  remove(id: string): void {
    this.#held.delete(id);
    void this.place.store.remove(this.name + id).catch(() => {});
  }

  /** Whether its page has closed, in this tab or another. */
  isLeft({ id, tab, at }: T): boolean {
    if (this.#held.has(id)) return false;
    return !tab || tab === this.place.tab || Date.now() - at > this.patience;
  }

  /** This page looks after it from now on. */
  hold(id: string): void {
    this.#held.add(id);
    this.change(id, { tab: this.place.tab } as Partial<T>);
  }

  letGo(id: string): void {
    this.#held.delete(id);
    this.change(id, { tab: undefined } as Partial<T>);
  }

  /** The page is about to close: whoever comes next looks after what is there. */
  leave(): void {
    for (const id of this.#held) this.change(id, { tab: undefined } as Partial<T>);
  }

  forget(isOver: (one: T) => boolean = () => true): void {
    const { store } = this.place;
    for (const key of store.keys()) {
      if (!key.startsWith(this.name)) continue;
      const one = read<T>(store, key);
      if (!one || isOver(one)) this.remove(key.slice(this.name.length));
    }
  }
}

function read<T>(store: KeyValueStore, key: string): T | undefined {
  try {
    return JSON.parse(store.read(key) ?? '') ?? undefined;
  } catch {
    return undefined;
  }
}
