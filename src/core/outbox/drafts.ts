import { UNSENT_DATA_PREFIX } from '#/core/preferences/appPreferences';
import { equals } from '#/core/records/equality';
import {
  PersistentCollection,
  type StorageContext,
  type StoredEntry,
} from './persistentCollection';
import type { SubmissionResult } from './submission';

interface StoredDraft extends StoredEntry {
  /** The key of the draft, such as "comment on 7". */
  readonly where: string;
  /** The text or the form values, as JSON. */
  readonly value: string;
}

const TAB_TIMEOUT_MS = 24 * 60 * 60_000;
/** Milliseconds that the transition of a closing page takes on a slow phone. */
const PAGE_TRANSITION_MS = 2000;

/**
 * Stores texts that users haven't sent yet. A draft survives a reload, a restart of the app and an
 * expired session. It is deleted once it is sent, or when the user closes its page.
 */
export class Drafts extends PersistentCollection<StoredDraft> {
  readonly #openDrafts = new Set<Draft>();

  constructor(context: StorageContext) {
    super(`${UNSENT_DATA_PREFIX}draft.`, context, TAB_TIMEOUT_MS);
  }

  /** Returns the oldest draft with this key that no page has open, or an empty one. */
  open(draftKey: string): Draft {
    const storedDraft = this.all.find(
      (draft) => draft.where === draftKey && this.isOrphaned(draft),
    );
    return new Draft(draftKey, this, this.#openDrafts, storedDraft);
  }

  /** Stores a draft for the next page that opens this key. */
  create(draftKey: string, value: unknown): void {
    this.release(this.add({ where: draftKey, value: JSON.stringify(value) }).id);
  }

  /**
   * Deletes a draft that was sent before a reload and has arrived. Returns whether an open page
   * shows the draft and has received the outcome.
   */
  complete(id: string, outcome: DraftOutcome): boolean {
    const isReported = [...this.#openDrafts].some(
      (draft) => draft.id === id && draft.complete(outcome),
    );
    this.removeAll((draft) => draft.id === id && this.isOrphaned(draft));
    return isReported;
  }

  /**
   * Returns the key of the latest draft whose JSON contains this text, such as the path of a file.
   */
  keyContaining(text: string): string | undefined {
    return this.all.findLast(({ value }) => value.includes(text))?.where;
  }

  deleteOtherUsersDrafts(): void {
    const owner = this.context.owner();
    this.removeAll((draft) => draft.owner !== owner);
  }
}

/** The outcome of a submission, for the page that shows its draft. */
export interface DraftOutcome {
  readonly result: SubmissionResult;
  readonly input: unknown;
}

/** A draft on an open page. */
export class Draft {
  #stored: StoredDraft | undefined;
  /** Whether the form has shown the restored values. Its first render may still be empty. */
  #isRendered = false;
  #sending: Promise<unknown> | undefined;
  #failedAt = 0;
  #onOutcome: ((outcome: DraftOutcome) => void) | undefined;

  constructor(
    private readonly draftKey: string,
    private readonly collection: PersistentCollection<StoredDraft>,
    private readonly openDrafts: Set<Draft>,
    storedDraft: StoredDraft | undefined,
  ) {
    this.#stored = storedDraft;
    this.restored = storedDraft && JSON.parse(storedDraft.value);
  }

  /** The text or form values of an earlier page, or `undefined`. */
  readonly restored: unknown;

  /** The id of the stored draft, or `undefined` while the form is empty. */
  get id(): string | undefined {
    return this.#stored?.id;
  }

  open(): void {
    this.openDrafts.add(this);
    if (this.#stored) this.collection.claim(this.#stored.id);
  }

  /** Stores the JSON of the current values, or deletes the draft if it is `undefined`. */
  save(value: string | undefined): void {
    const storedDraft = this.#stored;
    if (value === undefined && this.restored !== undefined && !this.#isRendered) return;
    this.#isRendered = true;
    if (value === undefined) this.#delete();
    // The stored draft is gone if it was sent before a reload and has arrived.
    else if (!storedDraft || !this.collection.find(storedDraft.id))
      this.#stored = this.collection.add({ where: this.draftKey, value });
    else this.collection.update(storedDraft.id, { value });
  }

  /**
   * Deletes the draft once it is sent. If that fails, the draft stays, even if its page has closed.
   */
  async send(promise: Promise<unknown>): Promise<void> {
    this.#sending = promise;
    const isSent = await promise.then(
      () => true,
      () => false,
    );
    if (this.#sending !== promise) return;
    this.#sending = undefined;
    if (isSent) return this.#delete();
    this.#failedAt = Date.now();
    if (!this.openDrafts.has(this) && this.#stored) this.collection.release(this.#stored.id);
  }

  /**
   * Deletes the draft if the user closes its page, unless it is being sent or the session has
   * expired.
   */
  close(): void {
    this.openDrafts.delete(this);
    const storedDraft = this.#stored;
    if (!storedDraft || this.#sending) return;
    // Keep the draft if sending failed while the page was closing.
    const hasJustFailed = Date.now() - this.#failedAt < PAGE_TRANSITION_MS;
    if (this.collection.context.owner() === storedDraft.owner && !hasJustFailed) this.#delete();
    else this.collection.release(storedDraft.id);
  }

  /** Subscribes to the outcome of a submission that was sent before a reload. */
  onOutcome(listener: (outcome: DraftOutcome) => void): () => void {
    this.#onOutcome = listener;
    return () => {
      this.#onOutcome = undefined;
    };
  }

  /**
   * Ends the draft and notifies the page, unless the user has changed the draft since it was sent.
   */
  complete(outcome: DraftOutcome): boolean {
    const storedDraft = this.#stored && this.collection.find(this.#stored.id);
    // `equals` ignores the order of the fields, which a form may change.
    const isUnchanged = storedDraft && equals(JSON.parse(storedDraft.value), this.restored);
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
