import { ConflictException } from '#/core/failures/conflictException';
import {
  OutcomeUnknownException,
  UnresolvedSubmissionException,
} from '#/core/failures/outcomeUnknownException';
import type { RemoteException } from '#/core/failures/remoteException';
import { isSameJson } from './isSameJson';
import { ignoreEmptyResponse } from './requestFailures';
import { sameUserGuard } from './signOutGuard';
import type { AnySubmission, SubmissionResult } from './submission';
import {
  type CompletedSubmission,
  type StoredSubmission,
  type SubmissionStore,
  toCompleted,
} from './submissionStore';

/** Updates the stored submission while it is sent. Throws if the user has signed out since. */
type UpdateEntry = (changes: Partial<StoredSubmission>) => void;

export class SubmissionSender {
  constructor(private readonly store: SubmissionStore) {}

  /**
   * Stores the submission, sends it and stores the result.
   * @param previousAttempt the stored attempt that this one replaces
   * @param request sends it, unless `submission.send` is enough
   */
  async send(
    submission: AnySubmission,
    entry: Omit<StoredSubmission, 'id' | 'owner' | 'at' | 'kind'>,
    previousAttempt: StoredSubmission | undefined,
    request = (_: UpdateEntry) => submission.send(entry.given, entry.before),
  ): Promise<CompletedSubmission> {
    const stored = this.store.add({ ...entry, kind: submission.kind }, previousAttempt?.id);
    const checkUser = sameUserGuard(this.store.context);
    const updateEntry = (changes: Partial<StoredSubmission>) => {
      checkUser();
      this.store.update(stored.id, changes);
    };
    try {
      const result = await request(updateEntry);
      return this.#complete(stored, result, entry.openRequests);
    } catch (failure) {
      // A closing page aborts its requests. The next page verifies the outcome.
      if (this.store.find(stored.id)?.tab !== this.store.context.tab) throw failure;
      if (failure instanceof OutcomeUnknownException) {
        throw this.unresolved(submission, stored, entry.given, failure);
      }
      this.#restorePrevious(stored, previousAttempt, failure instanceof ConflictException);
      throw failure;
    }
  }

  /** Stores the previous attempt again after a failure, since its outcome is still unknown. */
  #restorePrevious(
    stored: StoredSubmission,
    previousAttempt: StoredSubmission | undefined,
    hasConflict: boolean,
  ): void {
    if (previousAttempt) {
      const isOvertaken = previousAttempt.isOvertaken || hasConflict;
      this.store.replace({
        ...previousAttempt,
        isOvertaken,
        isTold: previousAttempt.isTold || isOvertaken,
      });
    } else this.store.remove(stored.id);
  }

  /** Returns the result if the backend has processed the submission. */
  async verify(
    { verify, mergeEdits }: AnySubmission,
    stored: StoredSubmission,
  ): Promise<CompletedSubmission | undefined> {
    const { openRequests = [] } = stored;
    const result = await ignoreEmptyResponse(
      verify?.(stored.given, mergeEdits ? openRequests : stored.before),
    );
    // If several requests are open, it isn't known which one has arrived.
    const stillOpen = openRequests.length > 1 ? openRequests : undefined;
    return result && this.#complete(stored, result, stillOpen);
  }

  #complete(
    stored: StoredSubmission,
    result: SubmissionResult,
    openRequests: StoredSubmission['openRequests'],
  ): CompletedSubmission {
    const completedAt = Date.now();
    this.store.update(stored.id, {
      result,
      isUnread: true,
      openRequests,
      before: undefined,
      at: completedAt,
    });
    return toCompleted(stored, result);
  }

  /**
   * Creates the exception for an unknown outcome. If the app can't verify it, or has found nothing,
   * the user decides whether to send the submission again.
   * @param newInput the current input, which the user may have changed since
   */
  unresolved(
    { verify, isIdempotent, mayDisappear, name, hint }: AnySubmission,
    stored: StoredSubmission,
    newInput: unknown,
    failure: RemoteException,
  ): UnresolvedSubmissionException {
    this.store.claim(stored.id);
    const updateEntry = (changes: Partial<StoredSubmission>) => {
      // Another tab may have sent the submission again since, or the session may have expired.
      const isCurrent = this.store.all.some(({ id, at }) => id === stored.id && at === stored.at);
      if (isCurrent) this.store.update(stored.id, changes);
    };
    const canVerify = isIdempotent || (verify && failure instanceof OutcomeUnknownException);
    const decision = canVerify
      ? undefined
      : {
          isUnverifiable: !verify || mayDisappear === true,
          hint: hint && (() => hint(newInput).catch(() => '')),
          next: isSameJson(stored.given, newInput) ? '' : name(newInput),
          allow: () => updateEntry({ isAllowedAgain: true }),
        };
    const exception = new UnresolvedSubmissionException(
      failure,
      name(stored.given),
      stored.id,
      decision,
    );
    exception.onDismissed = () => updateEntry({ isTold: true });
    return exception;
  }
}
