import { isSameJson } from '#/core/records/isSameJson';
import type { PersistentCollection, StoredEntry } from './persistentCollection';
import type { CompletedSubmission } from './submission';

/** The changes of an existing record. */
export interface StoredEdit {
  /** The kind of the `editSubmission`. */
  readonly kind: string;
  /** The id of the record. */
  readonly id: string;
  /** The records that the form has shown: when it opened, and at each press of the button. */
  readonly versions: readonly unknown[];
  /** The time of the last press, until the user has read its outcome. */
  readonly submittedAt?: number;
  /** The last request that may have arrived, and how many versions it contains. */
  readonly sent?: { readonly at: number; readonly count: number };
}

export interface StoredDraft extends StoredEntry {
  /** Identifies the form, such as "comment on 7". */
  readonly key: string;
  /** The text or the form values. `undefined` if an edit form shows its last version. */
  readonly value?: unknown;
  readonly changedAt: number;
  readonly edit?: StoredEdit;
}

/** Milliseconds for which an edit is saved again after its page was closed. */
const SAVING_WINDOW_MS = 10 * 60_000;

/** Whether the edit was submitted, and the user hasn't read about a failure yet. */
export const isSubmitted = ({ edit }: Pick<StoredDraft, 'edit'>): boolean =>
  edit?.submittedAt !== undefined && Date.now() - edit.submittedAt < SAVING_WINDOW_MS;

/** A draft on an open page. */
export class Draft {
  #id: string | undefined;
  /** The number of presses whose outcome the user hasn't read. */
  #openPresses = 0;
  onOutcome: ((outcome: CompletedSubmission) => void) | undefined;
  /** The text or form values of an earlier page, or `undefined`. */
  readonly restored: unknown;

  constructor(
    protected readonly drafts: PersistentCollection<StoredDraft>,
    protected readonly openDrafts: Set<Draft>,
    protected emptyDraft: Pick<StoredDraft, 'key' | 'edit'>,
    storedDraft: StoredDraft | undefined,
  ) {
    this.#id = storedDraft?.id;
    this.restored = storedDraft?.value;
  }

  /** The id of the stored draft, or `undefined` while the form is empty. */
  get id(): string | undefined {
    return this.stored?.id;
  }

  protected get stored(): StoredDraft | undefined {
    return this.#id === undefined ? undefined : this.drafts.find(this.#id);
  }

  open(): void {
    this.openDrafts.add(this);
    if (this.id) this.drafts.claim(this.id);
  }

  /** Stores the current value. `undefined` means that the form is empty or unchanged. */
  save(value: unknown): void {
    if (isSameJson(value, this.stored?.value)) return;
    if (value === undefined) this.clear();
    else this.write({ value });
  }

  protected clear(): void {
    this.delete();
  }

  protected write(changes: Partial<StoredDraft>): void {
    const newChanges = { ...changes, changedAt: Date.now() };
    if (this.id) this.drafts.update(this.id, newChanges);
    else this.#id = this.drafts.add({ ...this.emptyDraft, ...newChanges }).id;
  }

  delete(): void {
    if (this.id) this.drafts.remove(this.id);
  }

  /** Subscribes to the outcome of a submission that was sent before a reload. */
  subscribe(listener: (outcome: CompletedSubmission) => void): () => void {
    this.onOutcome = listener;
    return () => {
      this.onOutcome = undefined;
    };
  }

  /** Keeps the draft until the user has read the outcome of a press, even if its page closes. */
  async keepDuring(press: Promise<unknown>): Promise<void> {
    this.#openPresses += 1;
    await press;
    this.#openPresses -= 1;
    const isShown = [...this.openDrafts].some(({ id }) => id === this.id);
    if (!isShown && this.#openPresses === 0 && this.id) this.drafts.release(this.id);
  }

  /** Deletes the draft when the user closes its page, unless it is being sent. */
  close(): void {
    this.openDrafts.delete(this);
    const isSignedIn = this.stored && this.drafts.isOwn(this.stored);
    if (isSignedIn && this.#openPresses === 0) this.delete();
  }
}

/** The draft of a form that edits an existing record. It contains the edit. */
export class EditDraft extends Draft {
  get edit(): StoredEdit {
    return (this.stored ?? this.emptyDraft).edit as StoredEdit;
  }

  /** Whether the edit is still being saved. */
  get isSubmitted(): boolean {
    return this.stored !== undefined && isSubmitted(this.stored);
  }

  /** Keeps the versions that the user has submitted. */
  protected override clear(): void {
    if (this.edit.versions.length > 1) this.write({ value: undefined });
    else this.delete();
  }

  /** Replaces the versions, for example because others have changed the record. */
  setVersions(versions: readonly unknown[]): void {
    const { edit } = this;
    // An empty draft starts from the latest version of the backend.
    const emptyEdit = { ...edit, versions: versions.slice(0, 1), submittedAt: undefined };
    this.emptyDraft = { ...this.emptyDraft, edit: emptyEdit };
    if (this.id && !isSameJson(versions, edit.versions))
      this.drafts.update(this.id, { edit: { ...edit, versions } });
  }

  /** Adds what the form shows to the versions. Returns the time, which identifies the press. */
  submit(version: unknown): number {
    const { edit } = this;
    const submittedAt = Date.now();
    const versions = [...edit.versions, version];
    this.write({ value: undefined, edit: { ...edit, versions, submittedAt } });
    this.drafts.claim(this.id ?? '');
    return submittedAt;
  }

  /** Deletes what the user hasn't saved. While an edit is being saved, the next form shows it. */
  override close(): void {
    if (this.isSubmitted) {
      this.openDrafts.delete(this);
      this.save(undefined);
    } else super.close();
  }
}
