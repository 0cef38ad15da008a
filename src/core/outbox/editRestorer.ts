import { ConflictException } from '#/core/failures/conflictException';
import { UnresolvedSubmissionException } from '#/core/failures/outcomeUnknownException';
import type { RunExclusive } from '#/platform/lock';
import { lastArrivalAt, mergeAll, savedEditsAtRisk, unsavedEdit } from './editHistory';
import { isTemporary } from './requestFailures';
import type { AnySubmission } from './submission';
import type { SubmissionStore } from './submissionStore';

/**
 * Restores saved edits that an older request has overwritten. After a lost response, the backend
 * may still be working on that request, and finish it after a newer one.
 */
export class EditRestorer {
  constructor(
    private readonly store: SubmissionStore,
    private readonly runExclusive: RunExclusive,
    private readonly sleep: (milliseconds: number) => Promise<unknown>,
    private readonly resend: (
      submission: AnySubmission,
      dedupeKey: string,
      draft: string | undefined,
    ) => Promise<unknown>,
  ) {}

  /** Waits until no older request can arrive any more, and restores what they have overwritten. */
  async protect(submission: AnySubmission, dedupeKey: string): Promise<void> {
    const savedEdits = savedEditsAtRisk(submission, this.store.latest(dedupeKey));
    const arrivalEnd = lastArrivalAt(savedEdits?.openRequests);
    if (arrivalEnd === undefined) return;
    await this.sleep(arrivalEnd - Date.now());
    const isRestored = await this.runExclusive(dedupeKey, () =>
      this.#restore(submission, dedupeKey),
    );
    // Protect the restored edit as well, because the response to its request may be lost, too.
    if (isRestored) await this.protect(submission, dedupeKey);
  }

  /**
   * Returns whether an edit was sent again. After a lost connection, the next resume tries it
   * again.
   */
  async #restore(submission: AnySubmission, dedupeKey: string): Promise<boolean> {
    const latestEdit = this.store.latest(dedupeKey);
    const savedEdits = savedEditsAtRisk(submission, latestEdit);
    const arrivalEnd = lastArrivalAt(savedEdits?.openRequests);
    // Do nothing if there is a newer edit, because `protect` waits for its requests, too.
    if (!latestEdit || !savedEdits || arrivalEnd === undefined || arrivalEnd > Date.now())
      return false;
    const { id, draft } = latestEdit;
    const openRequests = latestEdit.result ? undefined : latestEdit.openRequests;
    try {
      const lostEdit =
        savedEdits.given &&
        (await submission.findOverwritten?.(savedEdits.given, savedEdits.openRequests));
      if (!lostEdit) {
        this.store.update(id, { openRequests, earlier: undefined });
        return false;
      }
      const given = mergeAll(submission, [lostEdit, unsavedEdit(latestEdit)]);
      const unsavedState = { result: undefined, isTold: true, isOvertaken: undefined };
      this.store.update(id, { ...unsavedState, given, openRequests, earlier: savedEdits });
      await this.resend(submission, dedupeKey, draft);
      this.store.update(id, { isUnread: undefined, earlier: undefined });
      return true;
    } catch (failure) {
      this.store.release(id);
      if (isTemporary(failure) || failure instanceof UnresolvedSubmissionException) return false;
      // After a rejection, the next resume sends the edit once more, so that the user reads the
      // reason.
      const isTold = failure instanceof ConflictException;
      this.store.update(id, { isTold, openRequests, earlier: undefined });
      return false;
    }
  }
}
