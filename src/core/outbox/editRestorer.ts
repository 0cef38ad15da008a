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
    const saved = savedEditsAtRisk(submission, this.store.latest(dedupeKey));
    const arrivalEnd = lastArrivalAt(saved?.openRequests);
    if (arrivalEnd === undefined) return;
    await this.sleep(arrivalEnd - Date.now());
    const isRestored = await this.runExclusive(dedupeKey, () =>
      this.#restore(submission, dedupeKey),
    );
    // The response of the new request may be lost, too.
    if (isRestored) await this.protect(submission, dedupeKey);
  }

  /**
   * Returns whether an edit was sent again. After a lost connection, the next resume tries it
   * again.
   */
  async #restore(submission: AnySubmission, dedupeKey: string): Promise<boolean> {
    const latest = this.store.latest(dedupeKey);
    const saved = savedEditsAtRisk(submission, latest);
    const arrivalEnd = lastArrivalAt(saved?.openRequests);
    // There is a newer edit, and `protect` waits for its requests too.
    if (!latest || !saved || arrivalEnd === undefined || arrivalEnd > Date.now()) return false;
    const { id, draft } = latest;
    const openRequests = latest.result ? undefined : latest.openRequests;
    try {
      const overwritten =
        saved.given && (await submission.findOverwritten?.(saved.given, saved.openRequests));
      if (!overwritten) {
        this.store.update(id, { openRequests, earlier: undefined });
        return false;
      }
      const given = mergeAll(submission, [overwritten, unsavedEdit(latest)]);
      const unsaved = { result: undefined, isTold: true, isOvertaken: undefined };
      this.store.update(id, { ...unsaved, given, openRequests, earlier: saved });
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
