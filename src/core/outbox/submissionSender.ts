import { ConflictException } from '#/core/failures/conflictException';
import {
  OutcomeUnknownException,
  UnresolvedSubmissionException,
} from '#/core/failures/outcomeUnknownException';
import type { RemoteException } from '#/core/failures/remoteException';
import type { AnySubmission, SubmissionResult } from './submission';
import {
  type CompletedSubmission,
  type StoredSubmission,
  type SubmissionStore,
  toCompleted,
} from './submissionStore';
import { ignoreEmptyResponse, isSameJson, sameUserGuard } from './submissionTimeouts';

/** Stores what is only known while sending. Throws if the user has signed out since. */
export type Note = (changes: Partial<StoredSubmission>) => void;

/** Sends submissions and verifies their outcome, and stores both. */
export class SubmissionSender {
  constructor(private readonly store: SubmissionStore) {}

  /**
   * @param earlier the stored attempt that this one replaces
   * @param request sends it, unless `change.send` is enough
   */
  async send(
    submission: AnySubmission,
    next: Omit<StoredSubmission, 'id' | 'owner' | 'at' | 'kind'>,
    earlier: StoredSubmission | undefined,
    request = (_: Note) => submission.send(next.given, next.before),
  ): Promise<CompletedSubmission> {
    const sent = this.store.add({ ...next, kind: submission.kind }, earlier?.id);
    const checkUser = sameUserGuard(this.store.context);
    const note = (changes: Partial<StoredSubmission>) => {
      checkUser();
      this.store.update(sent.id, changes);
    };
    try {
      const result = await request(note);
      return this.#end(sent, result, next.openRequests);
    } catch (failure) {
      // A closing page aborts its requests. The next one verifies the outcome.
      if (this.store.find(sent.id)?.tab !== this.store.context.tab) throw failure;
      if (failure instanceof OutcomeUnknownException) {
        throw this.unresolved(submission, sent, next.given, failure);
      }
      const isOvertaken = earlier?.isOvertaken || failure instanceof ConflictException;
      if (earlier)
        this.store.replace({ ...earlier, isOvertaken, isTold: earlier.isTold || isOvertaken });
      else this.store.remove(sent.id);
      throw failure;
    }
  }

  /** Returns the result if the backend has processed the submission. */
  async verify(
    { verify, mergeEdits }: AnySubmission,
    sent: StoredSubmission,
  ): Promise<CompletedSubmission | undefined> {
    const { openRequests = [] } = sent;
    const result = await ignoreEmptyResponse(
      verify?.(sent.given, mergeEdits ? openRequests : sent.before),
    );
    // If several requests are open, it isn't known which one has arrived.
    return result && this.#end(sent, result, openRequests.length > 1 ? openRequests : undefined);
  }

  #end(
    sent: StoredSubmission,
    result: SubmissionResult,
    openRequests: StoredSubmission['openRequests'],
  ): CompletedSubmission {
    const at = Date.now();
    this.store.update(sent.id, { result, isUnread: true, openRequests, before: undefined, at });
    return toCompleted(sent, result);
  }

  /** The exception that asks the user what to do about an unknown outcome. */
  unresolved(
    { verify, isIdempotent, mayDisappear, name, hint }: AnySubmission,
    sent: StoredSubmission,
    now: unknown,
    failure: RemoteException,
  ): UnresolvedSubmissionException {
    this.store.claim(sent.id);
    const note = (changes: Partial<StoredSubmission>) => {
      // Another tab may have sent it again since.
      if (this.store.find(sent.id)?.at === sent.at) this.store.update(sent.id, changes);
    };
    const canVerify = isIdempotent || (verify && failure instanceof OutcomeUnknownException);
    const decision = canVerify
      ? undefined
      : {
          isUnverifiable: !verify || mayDisappear === true,
          hint: hint && (() => hint(now).catch(() => '')),
          next: isSameJson(sent.given, now) ? '' : name(now),
          allow: () => note({ isAllowedAgain: true }),
        };
    const exception = new UnresolvedSubmissionException(
      failure,
      name(sent.given),
      sent.id,
      decision,
    );
    exception.onDismissed = () => note({ isTold: true });
    return exception;
  }
}
