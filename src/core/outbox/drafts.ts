import { UNSENT_DATA_PREFIX } from '#/core/preferences/appPreferences';
import { Draft, EditDraft, isSubmitted, type StoredDraft, type StoredEdit } from './draft';
import { PersistentCollection, type StorageContext } from './persistentCollection';
import type { CompletedSubmission } from './submission';

/** Milliseconds after which a tab that crashed counts as closed. */
const TAB_TIMEOUT_MS = 24 * 60 * 60_000;

/**
 * Stores what users have entered, but not sent yet. A draft survives a reload, a restart of the app
 * and an expired session. It is deleted once it is sent, or when the user closes its page.
 */
export class Drafts extends PersistentCollection<StoredDraft> {
  readonly #openDrafts = new Set<Draft>();
  /**
   * Edits of closed pages that a form shows, but nobody has resumed yet: the ids of their drafts, and
   * the times of the presses.
   */
  readonly #unresumed = new Map<string, number | undefined>();

  constructor(context: StorageContext) {
    super(`${UNSENT_DATA_PREFIX}draft.`, context, TAB_TIMEOUT_MS);
  }

  /** Returns the oldest draft with this key that no page has open, or an empty one. */
  open(key: string): Draft {
    const storedDraft = this.all.find((draft) => draft.key === key && this.isOrphaned(draft));
    return new Draft(this, this.#openDrafts, { key }, storedDraft);
  }

  /**
   * Like `open`, for a form that edits a record. It also shows an edit that another form of this page
   * is still saving.
   */
  openEdit(key: string, edit: StoredEdit): EditDraft {
    const storedDraft = this.all.find(
      (draft) =>
        draft.key === key &&
        !this.isOpen(draft.id) &&
        (this.isOrphaned(draft) || this.isClaimed(draft.id)),
    );
    if (storedDraft && this.isOrphaned(storedDraft))
      this.#unresumed.set(storedDraft.id, storedDraft.edit?.submittedAt);
    return new EditDraft(this, this.#openDrafts, { key, edit }, storedDraft);
  }

  /** Stores unsaved changes for the next form that opens this key. */
  createEdit(key: string, edit: StoredEdit): void {
    this.release(this.add({ key, edit, changedAt: Date.now() }).id);
  }

  isOpen(id: string): boolean {
    return this.#findOpen(id) !== undefined;
  }

  /**
   * Edits of closed pages whose outcome the user hasn't read. Older ones are ordinary drafts, because
   * others may have changed the record since.
   */
  get submittedEdits(): readonly StoredDraft[] {
    return this.all.filter((draft) => isSubmitted(draft) && this.#isUnresumed(draft));
  }

  #isUnresumed = (draft: StoredDraft) =>
    this.isOrphaned(draft) || this.#unresumed.get(draft.id) === draft.edit?.submittedAt;

  /** Makes this page responsible for a draft, unless another one is. Returns whether it is now. */
  claimOrphan(id: string): boolean {
    const draft = this.find(id);
    if (!draft || !this.#isUnresumed(draft)) return false;
    this.#unresumed.delete(id);
    this.claim(id);
    return true;
  }

  /**
   * Lets other pages open a draft after a press, unless a form of this page shows it, or a later press
   * still saves it.
   */
  releaseClosed({ id, edit }: StoredDraft): void {
    const isPressedAgain = (this.find(id)?.edit?.submittedAt ?? 0) > (edit?.submittedAt ?? 0);
    if (!this.isOpen(id) && !isPressedAgain) this.release(id);
  }

  /**
   * Deletes a draft that was submitted before a reload and has arrived, unless the user has changed
   * it since. Returns whether an open page shows the draft and has received the outcome.
   */
  complete(id: string, submittedAt: number, outcome: CompletedSubmission): boolean {
    const draft = this.find(id);
    if (!draft || draft.changedAt > submittedAt) return false;
    const onOutcome = this.#findOpen(id)?.onOutcome;
    this.remove(id);
    onOutcome?.(outcome);
    return onOutcome !== undefined;
  }

  /** Deletes the saved versions of an edit. The user may have changed or submitted it again since. */
  completeEdit(id: string, savedCount: number): void {
    const draft = this.find(id);
    if (!draft?.edit) return;
    const { edit, value } = draft;
    const versions = edit.versions.slice(savedCount - 1);
    const submittedAt = versions.length > 1 ? edit.submittedAt : undefined;
    const openDraft = this.#findOpen(id);
    this.update(id, { edit: { ...edit, versions, submittedAt, sent: undefined } });
    if (versions.length > 1 || value !== undefined) return;
    if (openDraft instanceof EditDraft) openDraft.setVersions(versions);
    this.remove(id);
  }

  #findOpen(id: string): Draft | undefined {
    return [...this.#openDrafts].find((draft) => draft.id === id);
  }

  /**
   * Returns the key of the latest draft whose JSON contains this text, such as the path of a file.
   */
  keyContaining(text: string): string | undefined {
    return this.all.findLast((draft) => JSON.stringify(draft).includes(text))?.key;
  }
}
