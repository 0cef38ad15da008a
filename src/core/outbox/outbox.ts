import { RejectedException } from '#/core/failures/rejectedException';
import { refetchAllPages } from '#/core/state/pageRefetcher';
import type { RunExclusive } from '#/platform/lock';
import { EditQueue } from './editQueue';
import { isTemporary, noResponse } from './requestFailures';
import { failAfterSignOut } from './signOutGuard';
import {
  type AnySubmission,
  dedupeKeyOf,
  type Submission,
  type SubmissionResult,
} from './submission';
import { SubmissionSender } from './submissionSender';
import {
  type CompletedSubmission,
  type StoredSubmission,
  type SubmissionStore,
  toCompleted,
} from './submissionStore';
import { CLIENT_TIMEOUT_MS, VERIFY_INTERVAL_MS } from './submissionTimeouts';

interface SubmitDetails<Before = unknown> {
  /**
   * The id of the draft that is submitted. Even if its text has changed, it is still the same
   * submission.
   */
  readonly draft?: string;
  /** On a retry, the id of the stored submission whose outcome is unknown. */
  readonly unresolvedId?: string;
  /** Returns the previous state if the page knows it, so that `prepare` isn't needed. */
  readonly before?: () => Before | undefined;
}

/**
 * Sends submissions, and stores them until their outcome is known. They survive a closed page, a
 * reload and a restart of the app.
 *
 * A payment passes through `useSubmission`, `runSubmission`, `Outbox.submit` and
 * `SubmissionSender.send` to the `send` of its declaration. Edits pass through `EditQueue` as well.
 */
export class Outbox {
  readonly #sender: SubmissionSender;
  readonly #edits: EditQueue;
  readonly #inFlight = new Set<Promise<unknown>>();

  constructor(
    private readonly store: SubmissionStore,
    private readonly runExclusive: RunExclusive,
    private readonly sleep: (milliseconds: number) => Promise<unknown>,
  ) {
    this.#sender = new SubmissionSender(store);
    this.#edits = new EditQueue(store, this.#sender, runExclusive, sleep);
  }

  /**
   * Sends a submission, unless an earlier attempt turns out to have arrived.
   * @returns `undefined` if a later edit includes this one, and reports both
   */
  submit<Input, Result extends SubmissionResult, Before>(
    submission: Submission<Input, Result, Before>,
    input: Input,
    details: SubmitDetails<Before> = {},
  ): Promise<CompletedSubmission<Input, Result> | undefined> {
    this.store.deleteExpired();
    const anySubmission = submission as AnySubmission;
    const { draft, unresolvedId } = details;
    const completedSubmission = submission.mergeEdits
      ? this.#edits.save(anySubmission, input, { draft, isRetry: unresolvedId !== undefined })
      : this.#submitOnce(anySubmission, input, details);
    this.#inFlight.add(completedSubmission);
    const end = () => this.#inFlight.delete(completedSubmission);
    completedSubmission.then(end, end);
    return completedSubmission as Promise<CompletedSubmission<Input, Result> | undefined>;
  }

  /** Resolves when no submission is in flight. */
  async whenSettled(): Promise<void> {
    while (this.#inFlight.size > 0) await Promise.allSettled(this.#inFlight);
  }

  /** Returns the user's edits of a record that aren't known to be saved. */
  pendingEdit<Input, Before>(
    submission: Submission<Input, SubmissionResult, Before>,
    id: string,
  ): Input | undefined {
    const anySubmission = submission as AnySubmission;
    return this.#edits.unsaved(anySubmission, `${submission.kind} ${id}`) as Input | undefined;
  }

  /**
   * Continues with a submission whose page was closed. Edits are sent; of all others, only the
   * outcome is verified.
   * @returns `undefined` if there is nothing to report yet
   */
  async resume(
    submission: AnySubmission,
    stored: StoredSubmission,
  ): Promise<CompletedSubmission | undefined> {
    try {
      return await (submission.mergeEdits
        ? this.#edits.resume(submission, stored)
        : this.#verifyOrphaned(submission, stored));
    } catch (failure) {
      if (!isTemporary(failure)) throw failure;
      // The submission is resumed again when the app resumes or reconnects.
      this.store.release(stored.id);
      return undefined;
    }
  }

  async #verifyOrphaned(
    submission: AnySubmission,
    { id, thing: dedupeKey, at, result }: StoredSubmission,
  ): Promise<CompletedSubmission | undefined> {
    const whileSignedIn = failAfterSignOut(this.store.context);
    // Without `verify`, the user decides by a hint such as the balance, which is only final after
    // the timeout. Wait outside of the lock, so that a new attempt asks the user at once.
    if (!submission.verify && !result)
      await whileSignedIn(this.sleep(at + CLIENT_TIMEOUT_MS - Date.now()));
    return this.runExclusive(dedupeKey, async () => {
      const stored = this.store.find(id);
      // Another tab may have reported it.
      if (!stored || !this.store.isUnreported(stored)) return undefined;
      this.store.claim(id);
      if (stored.result) return toCompleted(stored, stored.result);
      const timeoutAt = stored.at + CLIENT_TIMEOUT_MS;
      for (;;) {
        const completedSubmission = await whileSignedIn(this.#sender.verify(submission, stored));
        if (completedSubmission) return completedSubmission;
        if (Date.now() >= timeoutAt)
          throw this.#sender.unresolved(submission, stored, stored.given, noResponse());
        await whileSignedIn(this.sleep(VERIFY_INTERVAL_MS));
      }
    });
  }

  /**
   * Sends a payment, a post or the like. If an earlier attempt has no known outcome, from whichever
   * page or tab, it is verified first, and only repeated if the user agrees.
   */
  #submitOnce(
    submission: AnySubmission,
    input: unknown,
    details: SubmitDetails,
  ): Promise<CompletedSubmission> {
    const { draft, unresolvedId } = details;
    const dedupeKey = dedupeKeyOf(submission, input);
    const whileSignedIn = failAfterSignOut(this.store.context);
    if (submission.isNewIfKeyChanges) this.store.detachFromDraft(draft, dedupeKey);
    const isRetried = (stored: StoredSubmission) =>
      stored.id === unresolvedId || (draft !== undefined && stored.draft === draft);
    // If the user knows that an equal submission has arrived, this is a new one.
    const seenIds = this.store.all
      .filter((stored) => stored.result && !isRetried(stored) && !this.store.isUnreported(stored))
      .map(({ id }) => id);

    return this.runExclusive(dedupeKey, async () => {
      const storedSubmissions = await whileSignedIn(this.store.all);
      const attempts = storedSubmissions.filter(
        (stored) =>
          (isRetried(stored) || stored.thing === dedupeKey) && !seenIds.includes(stored.id),
      );
      for (const attempt of attempts) {
        const completedSubmission = await whileSignedIn(this.#findOutcome(submission, attempt));
        if (completedSubmission) return completedSubmission;
        const mayRepeat = submission.isIdempotent || (attempt.isAllowedAgain && isRetried(attempt));
        if (!mayRepeat) throw this.#sender.unresolved(submission, attempt, input, noResponse());
      }

      // The draft was corrected. Keep the record of its first version, which may still arrive.
      for (const { id } of attempts.filter(({ thing }) => thing !== dedupeKey))
        this.store.update(id, { draft: undefined });
      const before = await whileSignedIn(
        details.before ? details.before() : submission.prepare?.(input),
      );
      const previousAttempt = attempts.findLast(({ thing }) => thing === dedupeKey);
      const entry = { thing: dedupeKey, draft, given: input, before };
      const sendResult = this.#sender.send(submission, entry, previousAttempt);
      return whileSignedIn(
        sendResult.catch((failure) => this.#verifyRejected(submission, attempts.at(-1), failure)),
      );
    });
  }

  /** Returns the result of an earlier attempt, if it has arrived. */
  async #findOutcome(
    submission: AnySubmission,
    earlierAttempt: StoredSubmission,
  ): Promise<CompletedSubmission | undefined> {
    if (!earlierAttempt.result) return this.#sender.verify(submission, earlierAttempt);
    // Another tab has sent the submission, so the pages of this tab don't show it yet.
    refetchAllPages();
    return toCompleted(earlierAttempt, earlierAttempt.result);
  }

  /**
   * After a rejection, checks whether an earlier attempt has arrived in the meantime and is the
   * reason.
   */
  async #verifyRejected(
    submission: AnySubmission,
    earlierAttempt: StoredSubmission | undefined,
    failure: unknown,
  ): Promise<CompletedSubmission> {
    const mayBeReason = earlierAttempt && failure instanceof RejectedException;
    const completedSubmission =
      mayBeReason && (await this.#sender.verify(submission, earlierAttempt));
    if (completedSubmission) return completedSubmission;
    throw failure;
  }
}
