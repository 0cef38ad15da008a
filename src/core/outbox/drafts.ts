import { UNSENT_DATA_PREFIX } from '#/core/preferences/appPreferences';
import { equals } from '#/core/records/equality';
import {
  PersistentCollection,
  type StorageContext,
  type StoredEntry,
} from './persistentCollection';
import type { SubmissionResult } from './submission';

interface StoredDraft extends StoredEntry {
  /** Where it is written: "comment on 7". */
  readonly where: string;
  /** In JSON. */
  readonly value: string;
}

const DAY = 24 * 60 * 60_000;
/** A page that its user has left still moves away, on a busy phone for so long. */
const PAGE_TRANSITION_MS = 2000;

/**
 * What people have begun to write. It waits for them through a reload, the end of the app's process and the
 * end of their session, and is gone once it has arrived, or when they leave it by their own will.
 */
export class Drafts extends PersistentCollection<StoredDraft> {
  /** Those that show on a page. */
  readonly #openDrafts = new Set<Draft>();

  constructor(context: StorageContext) {
    super(`${UNSENT_DATA_PREFIX}draft.`, context, DAY);
  }

  /** The oldest that waits there, or an empty one. Whatever another tab has open stays with it. */
  open(where: string): Draft {
    const waiting = this.all.find((draft) => draft.where === where && this.isOrphaned(draft));
    return new Draft(where, this, this.#openDrafts, waiting);
  }

  /** Something to go on with, for the page that opens there next. */
  create(where: string, value: unknown): void {
    this.release(this.add({ where, value: JSON.stringify(value) }).id);
  }

  /**
   * What had been sent before the page was loaded again has arrived. Says whether a page shows its draft, and
   * ends with that.
   */
  complete(id: string, outcome: DraftOutcome): boolean {
    const isTold = [...this.#openDrafts].some(
      (draft) => draft.id === id && draft.complete(outcome),
    );
    this.removeAll((draft) => draft.id === id && this.isOrphaned(draft));
    return isTold;
  }

  /** Where the draft is written that speaks of this, such as the path of a file. */
  keyContaining(part: string): string | undefined {
    return this.all.findLast(({ value }) => value.includes(part))?.where;
  }

  deleteOtherUsersDrafts(): void {
    const owner = this.context.owner();
    this.removeAll((draft) => draft.owner !== owner);
  }
}

/** What came of a change that was made of a draft, for the page that shows it. */
export interface DraftOutcome {
  readonly result: SubmissionResult;
  readonly input: unknown;
}

/** What is written in one place, for as long as its page is open. */
export class Draft {
  #stored: StoredDraft | undefined;
  /** A form shows what was found only after it has drawn itself empty. */
  #isRendered = false;
  #sending: Promise<unknown> | undefined;
  #failedAt = 0;
  #onOutcome: ((outcome: DraftOutcome) => void) | undefined;

  constructor(
    readonly where: string,
    private readonly collection: PersistentCollection<StoredDraft>,
    private readonly openDrafts: Set<Draft>,
    waiting: StoredDraft | undefined,
  ) {
    this.#stored = waiting;
    this.restored = waiting && JSON.parse(waiting.value);
  }

  /** What had been written there before. */
  readonly restored: unknown;

  /** Names it among all that was ever written there. */
  get id(): string | undefined {
    return this.#stored?.id;
  }

  /** The page shows it. */
  open(): void {
    this.openDrafts.add(this);
    if (this.#stored) this.collection.claim(this.#stored.id);
  }

  /** In JSON. Without a value there is nothing new in it. */
  save(value: string | undefined): void {
    const kept = this.#stored;
    if (value === undefined && this.restored !== undefined && !this.#isRendered) return;
    this.#isRendered = true;
    if (value === undefined) this.#delete();
    // What had been sent before the page was loaded again may have arrived meanwhile.
    else if (!kept || !this.collection.find(kept.id))
      this.#stored = this.collection.add({ where: this.where, value });
    else this.collection.update(kept.id, { value });
  }

  /** It is on its way. Should it not arrive, it is there again, also when its page has closed meanwhile. */
  async send(promise: Promise<unknown>): Promise<void> {
    this.#sending = promise;
    const hasArrived = await promise.then(
      () => true,
      () => false,
    );
    if (this.#sending !== promise) return;
    this.#sending = undefined;
    if (hasArrived) return this.#delete();
    this.#failedAt = Date.now();
    if (!this.openDrafts.has(this) && this.#stored) this.collection.release(this.#stored.id);
  }

  /** The page has closed. Whoever leaves it by their own will doesn't want it any more. */
  close(): void {
    this.openDrafts.delete(this);
    const kept = this.#stored;
    if (!kept || this.#sending) return;
    // Whoever left while it was on its way didn't know yet that it would come back.
    const wasOnItsWay = Date.now() - this.#failedAt < PAGE_TRANSITION_MS;
    if (this.collection.context.owner() === kept.owner && !wasOnItsWay) this.#delete();
    else this.collection.release(kept.id);
  }

  /** The page wants to know when what had been sent before it was loaded again has arrived. */
  onOutcome(listener: (outcome: DraftOutcome) => void): () => void {
    this.#onOutcome = listener;
    return () => {
      this.#onOutcome = undefined;
    };
  }

  /** What was changed since then stays on the page, and is still the same draft. */
  complete(outcome: DraftOutcome): boolean {
    const kept = this.#stored && this.collection.find(this.#stored.id);
    // A form may give its fields in another order.
    const isUnchanged = kept && equals(JSON.parse(kept.value), this.restored);
    if (!isUnchanged || !this.#onOutcome) return false;
    this.#delete();
    this.#onOutcome(outcome);
    return true;
  }

  #delete(): void {
    if (this.#stored) this.collection.remove(this.#stored.id);
    this.#stored = undefined;
  }
}
