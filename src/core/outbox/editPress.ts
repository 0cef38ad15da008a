import { ConflictException } from '#/core/failures/conflictException';
import {
  OutcomeUnknownException,
  UnresolvedSubmissionException,
} from '#/core/failures/outcomeUnknownException';
import type { RemoteException } from '#/core/failures/remoteException';
import { equals } from '#/core/records/equality';
import type { EditDraft } from './draft';
import { type Drafts, editDraftKey, type StoredDraft, type StoredEdit } from './drafts';
import type { Outbox } from './press';
import { type EditSubmission, hasConflict, isSaved, replayChanges } from './recordEdits';
import { CLIENT_TIMEOUT_MS, type SubmissionResult, VERIFY_INTERVAL_MS } from './submission';

/** One press of the button that saves an edit, with all its retries. */
export class EditPress<T extends object> {
  #draftId: string;
  /** The time of the press, which identifies it in the draft. */
  #submittedAt: number | undefined;
  /** Whether an earlier attempt may have saved the edit. A later one keeps changes by others. */
  #isRepetition: boolean;

  /** @param orphan the draft of a closed page whose edit may not be saved yet */
  constructor(
    private readonly drafts: Drafts,
    private readonly outbox: Pick<Outbox, 'runExclusive' | 'sleep'>,
    private readonly submission: EditSubmission<T>,
    orphan?: StoredDraft,
  ) {
    this.#draftId = orphan?.id ?? '';
    this.#submittedAt = orphan?.edit?.submittedAt;
    this.#isRepetition = orphan !== undefined;
  }

  /** Adds what the form shows to the draft. Must be called before `save`. */
  submit(draft: EditDraft, record: T): void {
    if (this.#submittedAt !== undefined) return;
    this.#submittedAt = draft.submit(record);
    this.#draftId = draft.id ?? '';
  }

  /**
   * Saves the edit.
   * @param isResumed whether the edit is continued after its page was closed
   * @returns `undefined` if the user has discarded it, or if a later press saves it
   */
  save(isResumed = false): Promise<SubmissionResult | undefined> {
    return this.#runExclusive(async (id) => {
      const isRepetition = this.#isRepetition;
      this.#isRepetition = true;
      const result = await this.#awaitEarlierRequest(id, isResumed);
      return this.#findEdit() ? this.#saveChanges(id, isRepetition) : result;
    });
  }

  /**
   * Waits for a request of an earlier page, which could otherwise replace this edit. A resumed edit is
   * only verified: a colleague may have seen the new value, and restored the old one.
   */
  async #awaitEarlierRequest(id: string, isResumed: boolean) {
    for (;;) {
      const { at = 0, count } = this.#findEdit()?.sent ?? {};
      const isRunning = Date.now() < at + CLIENT_TIMEOUT_MS;
      const isAwaited = isResumed || (isRunning && at < this.drafts.pageLoadedAt);
      if (!count || !isAwaited) return undefined;
      const result = await this.#verify(id, count);
      if (result) return result;
      if (!isRunning) throw this.#unresolved(id);
      await this.outbox.sleep(VERIFY_INTERVAL_MS);
    }
  }

  /**
   * Ends the press after the user has closed the message about its failure. From now on, only a new
   * press saves the edit.
   */
  close(): void {
    if (this.#findEdit()) this.#update({ submittedAt: undefined });
  }

  /** Runs a step after earlier ones for the same record, unless the edit was deleted. */
  async #runExclusive(step: (id: string) => Promise<SubmissionResult | undefined>) {
    const edit = this.#findEdit();
    if (!edit) return undefined;
    const key = `edit of ${editDraftKey(edit)}`;
    return this.outbox.runExclusive(key, async () => {
      try {
        return this.#findEdit() && (await step(edit.id));
      } catch (failure) {
        if (this.#findEdit()) throw failure;
        return undefined;
      }
    });
  }

  async #saveChanges(id: string, isRepetition: boolean): Promise<SubmissionResult | undefined> {
    const { submission } = this;
    const currentRecord = await submission.fetch(id);
    const edit = this.#findEdit();
    if (!edit) return undefined;
    const versions = edit.versions as readonly T[];
    if (isRepetition && hasConflict(submission, currentRecord, versions))
      throw new ConflictException();
    const count = edit.sent?.count;
    const newRecord = replayChanges(submission, currentRecord, versions, count).at(-1) as T;
    if (equals(newRecord, currentRecord)) return this.#complete(versions.length);
    this.#update({ sent: { at: Date.now(), count: versions.length, replaced: currentRecord } });
    try {
      const response = await submission.save(id, newRecord, currentRecord);
      return this.#complete(versions.length, response);
    } catch (failure) {
      if (!(failure instanceof OutcomeUnknownException)) {
        // A closing page aborts its requests. The next page verifies the outcome.
        if (!this.drafts.isReleased(this.#draftId)) this.#update({ sent: edit.sent });
        throw failure;
      }
      const result = await this.#verify(id, versions.length).catch(() => undefined);
      if (result) return result;
      throw this.#unresolved(id, failure);
    }
  }

  #update(changes: Partial<StoredEdit>): void {
    const edit = this.drafts.find(this.#draftId)?.edit;
    if (edit) this.drafts.update(this.#draftId, { edit: { ...edit, ...changes } });
  }

  #complete(savedCount: number, response?: unknown): SubmissionResult {
    this.drafts.completeEdit(this.#draftId, savedCount);
    const message = typeof response === 'string' && response ? response : this.submission.message();
    return { message };
  }

  /** Completes the first versions of the edit if the backend has saved them. */
  async #verify(id: string, count: number): Promise<SubmissionResult | undefined> {
    const currentRecord = await this.submission.fetch(id);
    const { sent, versions } = this.#findEdit() ?? {};
    const sentVersions = versions?.slice(0, count) as readonly T[] | undefined;
    const hasArrived =
      sentVersions && isSaved(this.submission, currentRecord, sentVersions, sent?.replaced as T);
    return hasArrived ? this.#complete(count) : undefined;
  }

  #unresolved(id: string, failure?: RemoteException): UnresolvedSubmissionException {
    const record = this.#findEdit()?.versions.at(-1) as T;
    return new UnresolvedSubmissionException(this.submission.name(record, id), undefined, failure);
  }

  /** Returns the edit, unless the user has discarded it or pressed the button again since. */
  #findEdit(): StoredEdit | undefined {
    const draft = this.drafts.find(this.#draftId);
    const isCurrent = draft?.edit?.submittedAt === this.#submittedAt;
    return draft && isCurrent && this.drafts.isOwn(draft) ? draft.edit : undefined;
  }
}
