import { isSameJson } from '#/core/records/isSameJson';
import {
  type Drafts,
  editDraftKey,
  isSubmitted,
  type StoredDraft,
  type StoredEdit,
} from './drafts';
import type { CompletedSubmission } from './submission';

/** A draft on an open page. */
export class Draft {
  #id: string | undefined;
  onOutcome: ((outcome: CompletedSubmission) => void) | undefined;
  /** The text or form values of an earlier page, or `undefined`. */
  readonly restored: unknown;

  /** Continues with the draft of a closed page, if there is one. */
  constructor(
    protected readonly drafts: Drafts,
    protected emptyDraft: Pick<StoredDraft, 'key' | 'edit'>,
    storedDraft = drafts.findClosed(emptyDraft),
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
    this.drafts.openDrafts.add(this);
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
    const { drafts } = this;
    drafts.pressedDrafts.push(this);
    if (this.id) drafts.claim(this.id);
    await press;
    drafts.pressedDrafts.splice(drafts.pressedDrafts.indexOf(this), 1);
    if (this.id && !drafts.isOpen(this.id) && !drafts.isPressed(this.id)) drafts.release(this.id);
  }

  /** Deletes the draft when the user closes its page, unless it is being sent. */
  close(): void {
    const { drafts, stored } = this;
    drafts.openDrafts.delete(this);
    if (stored && drafts.isOwn(stored) && !drafts.isPressed(stored.id)) this.delete();
  }
}

/** The draft of a form that edits an existing record. It contains the edit. */
export class EditDraft extends Draft {
  constructor(drafts: Drafts, edit: StoredEdit, storedDraft?: StoredDraft) {
    super(drafts, { key: editDraftKey(edit), edit }, storedDraft);
  }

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
    return submittedAt;
  }

  /** Deletes what the user hasn't saved. While an edit is being saved, the next form shows it. */
  override close(): void {
    if (this.isSubmitted) {
      this.drafts.openDrafts.delete(this);
      this.save(undefined);
    } else super.close();
  }
}

/** Ends a press when the user has closed the message about a failure. Keeps the draft until then. */
export async function finishPress(
  press: { close(): void },
  isFinished: Promise<unknown>,
  draft?: Draft,
): Promise<void> {
  void draft?.keepDuring(isFinished);
  await isFinished;
  press.close();
}
