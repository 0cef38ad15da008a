import {
  OutcomeUnknownException,
  type SendQuestion,
  UnresolvedSubmissionException,
} from '#/core/failures/outcomeUnknownException';
import { RejectedException } from '#/core/failures/rejectedException';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { isSameJson } from '#/core/records/isSameJson';
import { refetchAllPages } from '#/core/state/pageRefetcher';
import type { RunExclusive } from '#/platform/lock';
import {
  type AnySubmission,
  CLIENT_TIMEOUT_MS,
  type CompletedSubmission,
  dedupeKeyOf,
  type SubmissionResult,
  VERIFY_INTERVAL_MS,
} from './submission';
import type { StoredSubmission, SubmissionStore } from './submissionStore';

export interface Outbox {
  readonly store: SubmissionStore;
  readonly runExclusive: RunExclusive;
  readonly sleep: (milliseconds: number) => Promise<unknown>;
}

export interface PressOptions {
  /** Returns the previous state if the page knows it, so that `prepare` isn't needed. */
  readonly before?: () => unknown;
  /** Returns whether the page can edit an earlier version that has arrived. */
  readonly canContinue?: () => boolean;
}

/**
 * One press of a button that sends a payment, a post or the like, with all its retries. If the
 * outcome of a request is unknown, only the user can repeat it.
 */
export class Press {
  /** The id of the stored submission. */
  #id: string | undefined;
  /** The submission that the last question was about. */
  #questioned: Pick<StoredSubmission, 'id' | 'result'> | undefined;
  /**
   * The time of the last question for which the user has chosen "Send Again". What was sent before
   * can be repeated, but not what another tab has sent since.
   */
  #agreedAt = 0;

  constructor(
    private readonly outbox: Outbox,
    private readonly submission: AnySubmission,
    private readonly options: PressOptions = {},
  ) {}

  /**
   * Stores the submission and sends it, unless it repeats an earlier one that has arrived. Throws
   * an `UnresolvedSubmissionException` if the user must decide.
   */
  submit(input: unknown, draft?: string): Promise<CompletedSubmission> {
    const { store, runExclusive } = this.outbox;
    const dedupeKey = dedupeKeyOf(this.submission, input);
    this.#questioned = undefined;
    store.deleteExpired();
    if (this.#id) store.claim(this.#id);
    else this.#id = store.add({ kind: this.submission.kind, dedupeKey, input, draft }).id;
    return runExclusive(dedupeKey, async () => {
      const own = store.find(this.#id ?? '');
      if (!own || !store.isOwn(own)) throw signedOut();
      return (await this.#completeEarlier(own, input)) ?? (await this.#send(own, input));
    });
  }

  /**
   * Reports a submission whose page was closed, but doesn't send it.
   * @returns `undefined` if another message reports it
   */
  async resume({ id, dedupeKey }: StoredSubmission): Promise<CompletedSubmission | undefined> {
    const { runExclusive, sleep } = this.outbox;
    this.#id = id;
    for (;;) {
      const outcome = await runExclusive(dedupeKey, () => this.#findOutcome(id));
      if (outcome !== 'pending') return outcome;
      // Wait outside of the lock, so that a new press asks the user at once.
      await sleep(VERIFY_INTERVAL_MS);
    }
  }

  async #findOutcome(id: string): Promise<CompletedSubmission | 'pending' | undefined> {
    const { store } = this.outbox;
    const stored = store.unread.find((other) => other.id === id);
    if (!stored) return undefined;
    const { input, sentAt } = stored;
    if (sentAt === undefined) {
      const completed = await this.#completeEarlier(stored, input);
      if (completed) return completed;
      throw this.#ask('not_sent_yet', stored, input);
    }
    const result = await this.#findResult(stored);
    // The user may have read about this submission in the question of a new press.
    if (store.find(id)?.readAt !== undefined) return undefined;
    if (result) return this.#completeAs(stored, result);
    if (Date.now() < sentAt + CLIENT_TIMEOUT_MS) return 'pending';
    throw this.#ask(this.#findQuestion(stored, input), stored, input);
  }

  /**
   * Ends the press after the user has closed the message about its failure. If it has a result,
   * `markAsRead` ends it instead.
   */
  close(): void {
    const { store } = this.outbox;
    this.#closeQuestion();
    if (this.#id && !store.find(this.#id)?.result) store.close(this.#id);
  }

  /** Marks the submission in the last question as read, unless its result has arrived since. */
  #closeQuestion(): void {
    const { store } = this.outbox;
    const { id = '', result } = this.#questioned ?? {};
    if (result || !store.find(id)?.result) store.close(id);
  }

  /**
   * Returns the submission that this one repeats, if that has arrived. Throws a question if the
   * user must decide.
   * @returns `undefined` if this one can be sent
   */
  async #completeEarlier(
    own: StoredSubmission,
    input: unknown,
  ): Promise<CompletedSubmission | undefined> {
    const repeated = this.outbox.store.findRepeated(own);
    if (!repeated || Number(repeated.sentAt) <= this.#agreedAt) return undefined;
    const result = await this.#findResult(repeated);
    const question = this.#findQuestion({ ...repeated, result }, input);
    if (question) throw this.#ask(question, { ...repeated, result }, input);
    return result && this.#completeAs(repeated, result);
  }

  async #send(own: StoredSubmission, input: unknown): Promise<CompletedSubmission> {
    const { store } = this.outbox;
    const { id, sentAt, before: earlierState, result: earlierResult, readAt } = own;
    const repeated = store.findRepeated(own);
    const { prepare, send, verify, isIdempotent } = this.submission;
    // When sending again, keep the state before the first request, which may arrive as well.
    const isRepetition = sentAt !== undefined && !earlierResult;
    const before = isRepetition ? earlierState : await (this.options.before ?? prepare)?.(input);
    store.update(id, { before, sentAt: Date.now(), result: undefined, readAt: undefined });
    try {
      const result = await send(input, before);
      store.complete(id, result);
      return { id, result, input };
    } catch (failure) {
      // A closing page aborts its requests. The next page verifies the outcome.
      if (store.isReleased(id)) throw failure;
      if (failure instanceof OutcomeUnknownException) {
        const question = verify || isIdempotent ? undefined : 'beyond_proof';
        throw this.#ask(question, { id, input }, input, failure);
      }
      store.update(id, { sentAt, result: earlierResult, readAt });
      if (!repeated || repeated.result || !(failure instanceof RejectedException)) throw failure;
      // The reason for the rejection may be that an earlier request has arrived.
      const result = await this.#findResult(repeated);
      if (!result || this.#findQuestion({ ...repeated, result }, input)) throw failure;
      return this.#completeAs(repeated, result);
    }
  }

  /** Reports a submission that has arrived. It may be an earlier one than that of this press. */
  #completeAs({ id, input }: StoredSubmission, result: SubmissionResult): CompletedSubmission {
    const { store } = this.outbox;
    if (this.#id && this.#id !== id) store.close(this.#id);
    this.#id = id;
    store.claim(id);
    return { id, result, input };
  }

  /** Returns the result of a sent submission, if it has arrived. */
  async #findResult(submission: StoredSubmission): Promise<SubmissionResult | undefined> {
    if (submission.result) {
      // Another tab may have sent the submission, so the pages of this tab don't show it yet.
      refetchAllPages();
      return submission.result;
    }
    const { id, input, before } = submission;
    const result = await this.submission.verify?.(input, before).catch(ignoreEmptyResponse);
    if (result) this.outbox.store.complete(id, result);
    return result;
  }

  /** Returns the question about an earlier submission, or `undefined` if there is none. */
  #findQuestion(
    { input: earlierInput, result }: StoredSubmission,
    input: unknown,
  ): SendQuestion | undefined {
    const { verify, mayDisappear, isIdempotent, happensOnce } = this.submission;
    const isChanged = !isSameJson(earlierInput, input) && !happensOnce;
    if (isIdempotent) return undefined;
    if (!result) {
      if (!verify || mayDisappear) return 'beyond_proof';
      return isChanged ? 'earlier_version_may_arrive' : 'still_unknown';
    }
    if (isChanged) return this.options.canContinue?.() ? undefined : 'earlier_version_arrived';
    // An equal amount may be a second payment.
    return verify || happensOnce ? undefined : 'already_went_through';
  }

  /** Returns an exception about a submission whose outcome the user must know, or decide about. */
  #ask(
    question: SendQuestion | undefined,
    earlier: Pick<StoredSubmission, 'id' | 'input' | 'result'>,
    input: unknown,
    failure?: RemoteException,
  ): UnresolvedSubmissionException {
    const { name, hint } = this.submission;
    const askedAt = Date.now();
    const isOwn = earlier.id === this.#id;
    this.#questioned = earlier;
    this.outbox.store.claim(this.#id ?? '');
    const decision = question && {
      question,
      next: isSameJson(earlier.input, input) ? '' : name(input),
      hint: hint && (() => hint(input).catch(() => '')),
      allow: () => {
        if (question !== 'not_sent_yet') this.#agreedAt = askedAt;
        if (!isOwn) this.#closeQuestion();
      },
    };
    return new UnresolvedSubmissionException(name(earlier.input), decision, failure);
  }
}

/** Ignores an empty response. It doesn't show whether a submission has arrived. */
function ignoreEmptyResponse(failure: unknown): undefined {
  const isEmpty =
    failure instanceof RemoteException && failure.kind === RemoteExceptionKind.decodeError;
  if (!isEmpty) throw failure;
}

/** Returns the error of a submission that wasn't sent before the user signed out. */
function signedOut(): RemoteException {
  const failure = new RemoteException(RemoteExceptionKind.cancellation);
  failure.isHandled = true;
  return failure;
}
