import { UNSENT_DATA_PREFIX } from '#/core/preferences/appPreferences';
import {
  PersistentCollection,
  type StorageContext,
  type StoredEntry,
} from './persistentCollection';
import type { CompletedSubmission } from './submission';

/** Milliseconds after which a tab that crashed counts as closed. */
const TAB_TIMEOUT_MS = 24 * 60 * 60_000;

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
  /** The last request that may have arrived, how many versions it contains, and the record that it replaces. */
  readonly sent?: { readonly at: number; readonly count: number; readonly replaced: unknown };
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

/** The key of the draft that contains the edit of a record. */
export const editDraftKey = ({ kind, id }: Pick<StoredEdit, 'kind' | 'id'>) => `${kind} ${id}`;

/** A draft that a form of this page shows, or that a press sends. */
interface DraftInUse {
  /** `undefined` while the form is empty. */
  readonly id: string | undefined;
  readonly onOutcome: ((outcome: CompletedSubmission) => void) | undefined;
  /** Only for edits. */
  readonly setVersions?: (versions: readonly unknown[]) => void;
}

/**
 * Stores what users have entered, but not sent yet. A draft survives a reload, a restart of the app
 * and an expired session. It is deleted once it is sent, or when the user closes its page.
 */
export class Drafts extends PersistentCollection<StoredDraft> {
  readonly pageLoadedAt = Date.now();
  /** The drafts that the forms of this page show. */
  readonly openDrafts = new Set<DraftInUse>();
  /** The draft of each press of this page whose outcome the user hasn't read. */
  readonly pressedDrafts: DraftInUse[] = [];

  constructor(context: StorageContext) {
    super(`${UNSENT_DATA_PREFIX}draft.`, context, TAB_TIMEOUT_MS);
  }

  /**
   * Returns the oldest draft with this key that no form shows. Forms that edit a record also show an
   * edit that this page is still saving.
   */
  findClosed({ key, edit }: Pick<StoredDraft, 'key' | 'edit'>): StoredDraft | undefined {
    const isClosed = (draft: StoredDraft) =>
      edit ? !this.isOpen(draft.id) && this.isAvailable(draft) : this.isOrphaned(draft);
    return this.all.find((draft) => draft.key === key && isClosed(draft));
  }

  /** Stores unsaved changes for the next form that opens this key. */
  createEdit(edit: StoredEdit): void {
    this.release(this.add({ key: editDraftKey(edit), edit, changedAt: Date.now() }).id);
  }

  isOpen(id: string): boolean {
    return this.#findOpen(id) !== undefined;
  }

  isPressed(id: string): boolean {
    return this.pressedDrafts.some((draft) => draft.id === id);
  }

  /**
   * Edits of closed pages whose outcome the user hasn't read. Older ones are ordinary drafts, because
   * others may have changed the record since.
   */
  get submittedEdits(): readonly StoredDraft[] {
    return this.all.filter(
      (draft) => isSubmitted(draft) && !this.isPressed(draft.id) && this.isAvailable(draft),
    );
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
    openDraft?.setVersions?.(versions);
    this.remove(id);
  }

  #findOpen(id: string): DraftInUse | undefined {
    return [...this.openDrafts].find((draft) => draft.id === id);
  }

  /**
   * Returns the key of the latest draft whose JSON contains this text, such as the path of a file.
   */
  keyContaining(text: string): string | undefined {
    return this.all.findLast((draft) => JSON.stringify(draft).includes(text))?.key;
  }
}
