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
import {
  type EditSubmission,
  hasConflict,
  isKnownValue,
  isSameContent,
  replayChanges,
} from './recordEdits';
import type { SubmissionResult } from './submission';
import { CLIENT_TIMEOUT_MS, VERIFY_INTERVAL_MS } from './submission';

/** One press of the button that saves an edit, with all its retries. */
export class EditPress<T extends object> {
  #draftId: string;
  /** The time of the press, which identifies it in the draft. */
  #submittedAt: number | undefined;
  /** Whether an earlier attempt may have saved the edit. A later one keeps changes by others. */
  #isRepetition: boolean;
  /** Records of the backend that don't contain the whole edit yet. */
  readonly #earlierRecords: T[] = [];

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
   * @returns `undefined` if the user has discarded it, or if a later press saves it
   */
  save(): Promise<SubmissionResult | undefined> {
    return this.#runExclusive((id) => {
      const isRepetition = this.#isRepetition;
      this.#isRepetition = true;
      return this.#saveChanges(id, isRepetition);
    });
  }

  /**
   * Continues with an edit whose page was closed. What was already sent is only verified: a colleague
   * may have seen the new value, and restored the old one.
   */
  resume(): Promise<SubmissionResult | undefined> {
    return this.#runExclusive(async (id) => {
      const sent = this.#findEdit()?.sent;
      if (!sent) return this.#saveChanges(id, true);
      while (!(await this.#hasArrived(id, sent.count))) {
        if (!this.#findEdit()) return undefined;
        if (Date.now() > sent.at + CLIENT_TIMEOUT_MS) throw this.#unresolved(id);
        await this.outbox.sleep(VERIFY_INTERVAL_MS);
      }
      const result = this.#complete(sent.count);
      return this.#findEdit() ? this.#saveChanges(id, true) : result;
    });
  }

  /**
   * Ends the press after the user has closed the message about its failure. From now on, only a new
   * press saves the edit.
   */
  close(): void {
    if (this.#findEdit()) this.#update({ submittedAt: undefined });
  }

  /** Runs a step after earlier ones for the same record, unless the edit was deleted. */
  async #runExclusive(
    step: (id: string) => Promise<SubmissionResult | undefined>,
  ): Promise<SubmissionResult | undefined> {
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
    const newRecord = edit.sent
      ? this.#repeatChanges(currentRecord, versions)
      : (replayChanges(submission, currentRecord, versions).at(-1) as T);
    this.#earlierRecords.push(currentRecord);
    if (equals(newRecord, currentRecord)) return this.#complete(versions.length);
    this.#update({ sent: { at: Date.now(), count: versions.length } });
    try {
      const response = await submission.save(id, newRecord, currentRecord);
      return this.#complete(versions.length, response);
    } catch (failure) {
      if (!(failure instanceof OutcomeUnknownException)) {
        // A closing page aborts its requests. The next page verifies the outcome.
        if (!this.drafts.isReleased(this.#draftId)) this.#update({ sent: edit.sent });
        throw failure;
      }
      if (await this.#hasArrived(id, versions.length).catch(() => false))
        return this.#complete(versions.length);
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

  /** Checks whether the backend has saved the first versions of the edit. */
  async #hasArrived(id: string, count: number): Promise<boolean> {
    const currentRecord = await this.submission.fetch(id);
    const edit = this.#findEdit();
    if (!edit) return false;
    const versions = edit.versions.slice(0, count) as readonly T[];
    const newRecord = this.#repeatChanges(currentRecord, versions);
    return isSameContent(this.submission, newRecord, currentRecord);
  }

  #unresolved(id: string, failure?: RemoteException): UnresolvedSubmissionException {
    const record = this.#findEdit()?.versions.at(-1) as T;
    return new UnresolvedSubmissionException(this.submission.name(record, id), undefined, failure);
  }

  /**
   * Applies changes that may have been saved already. The backend renames files. So an unknown file
   * is probably the user's, and isn't uploaded again, unless the user has chosen several.
   */
  #repeatChanges(currentRecord: T, versions: readonly T[]): T {
    const { submission } = this;
    const knownVersions = [...versions, ...this.#earlierRecords];
    const newRecord = { ...(replayChanges(submission, currentRecord, versions).at(-1) as T) };
    for (const name of submission.fileFields ?? []) {
      const isOnlyFile = new Set(versions.map((version) => version[name])).size === 2;
      if (isOnlyFile && !isKnownValue(submission, currentRecord, knownVersions, name))
        newRecord[name] = currentRecord[name];
    }
    return newRecord;
  }

  /** Returns the edit, unless the user has discarded it or pressed the button again since. */
  #findEdit(): StoredEdit | undefined {
    const draft = this.drafts.find(this.#draftId);
    const isCurrent = draft?.edit?.submittedAt === this.#submittedAt;
    return draft && isCurrent && this.drafts.isOwn(draft) ? draft.edit : undefined;
  }
}
