import { RejectedException } from '#/core/failures/rejectedException';
import { refetchAllPages } from '#/core/state/pageRefetcher';
import type { RunExclusive } from '#/platform/lock';
import { EditQueue } from './editQueue';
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
import {
  CLIENT_TIMEOUT_MS,
  failAfterSignOut,
  isTemporary,
  noResponse,
  VERIFY_INTERVAL_MS,
} from './submissionTimeouts';

/** What is known of a change beside what is given. */
interface SubmissionDetails<Before = unknown> extends Pick<StoredSubmission, 'draft'> {
  /** What is tried again. */
  readonly unresolvedId?: string;
  /** What the page knows of how it was before, in place of `prepare`. */
  readonly before?: () => Before | undefined;
}

/** The home of changes that are on their way. Each outlives its page, and goes once its outcome is known. */
export class Outbox {
  readonly #sender: SubmissionSender;
  readonly #edits: EditQueue;

  constructor(
    private readonly store: SubmissionStore,
    private readonly runExclusive: RunExclusive,
    private readonly sleep: (milliseconds: number) => Promise<unknown>,
  ) {
    this.#sender = new SubmissionSender(store);
    this.#edits = new EditQueue(store, this.#sender, runExclusive, sleep);
  }

  /**
   * Makes a change, or finds out that it has been made already.
   * @param details with its draft: changed since an answer got lost, it is still the same change
   * @returns nothing if a later edit takes this one along, and tells of both
   */
  submit<Input, Result extends SubmissionResult, Before>(
    submission: Submission<Input, Result, Before>,
    input: Input,
    details: SubmissionDetails<Before> = {},
  ): Promise<CompletedSubmission<Input, Result> | undefined> {
    this.store.deleteExpired();
    const any = submission as AnySubmission;
    const { draft, unresolvedId } = details;
    const completed = submission.mergeEdits
      ? this.#edits.save(any, input, { draft, isRetry: unresolvedId !== undefined })
      : this.#submitOnce(any, input, details);
    return completed as Promise<CompletedSubmission<Input, Result> | undefined>;
  }

  /** What has been changed in a thing, and isn't known to be saved. */
  pendingEdit<Input, Before>(
    submission: Submission<Input, SubmissionResult, Before>,
    id: string,
  ): Input | undefined {
    const any = submission as AnySubmission;
    return this.#edits.unsaved(any, `${submission.kind} ${id}`) as Input | undefined;
  }

  /**
   * Continues with a submission whose page was closed. Edits are sent; of all others, only the outcome is
   * verified.
   * @returns `undefined` if there is nothing to report yet
   */
  async resume(
    submission: AnySubmission,
    sent: StoredSubmission,
  ): Promise<CompletedSubmission | undefined> {
    try {
      return await (submission.mergeEdits
        ? this.#edits.resume(submission, sent)
        : this.#verifyOrphaned(submission, sent));
    } catch (failure) {
      if (!isTemporary(failure)) throw failure;
      // Continues as soon as the app or the network returns.
      this.store.release(sent.id);
      return undefined;
    }
  }

  async #verifyOrphaned(
    submission: AnySubmission,
    { id, thing: dedupeKey, at, result }: StoredSubmission,
  ): Promise<CompletedSubmission | undefined> {
    const step = failAfterSignOut(this.store.context);
    // The balance that the user will read is to be that of afterwards. Whoever begins anew is asked at once.
    if (!submission.verify && !result) await step(this.sleep(at + CLIENT_TIMEOUT_MS - Date.now()));
    return this.runExclusive(dedupeKey, async () => {
      const sent = this.store.find(id);
      // Another tab has asked already.
      if (!sent || !this.store.isUnreported(sent)) return undefined;
      this.store.claim(id);
      if (sent.result) return toCompleted(sent, sent.result);
      const end = sent.at + CLIENT_TIMEOUT_MS;
      for (;;) {
        const completed = await step(this.#sender.verify(submission, sent));
        if (completed) return completed;
        if (Date.now() >= end)
          throw this.#sender.unresolved(submission, sent, sent.given, noResponse());
        await step(this.sleep(VERIFY_INTERVAL_MS));
      }
    });
  }

  /** The same change, whatever page or tab begins it anew, is not made twice unless the user says so. */
  #submitOnce(
    submission: AnySubmission,
    input: unknown,
    details: SubmissionDetails,
  ): Promise<CompletedSubmission> {
    const { draft, unresolvedId } = details;
    const dedupeKey = dedupeKeyOf(submission, input);
    const step = failAfterSignOut(this.store.context);
    if (submission.isNewIfKeyChanges) this.store.detachFromDraft(draft, dedupeKey);
    const isTriedAgain = (submission: StoredSubmission) =>
      submission.id === unresolvedId || (draft !== undefined && submission.draft === draft);
    const isMatch = (submission: StoredSubmission) =>
      isTriedAgain(submission) || submission.thing === dedupeKey;
    /** What came of any others, the user knows. */
    const isKnown = (submission: StoredSubmission) =>
      submission.result && !isTriedAgain(submission) && !this.store.isUnreported(submission);
    const reportedIds = this.store.all.filter(isKnown).map(({ id }) => id);

    return this.runExclusive(dedupeKey, async () => {
      const all = await step(this.store.all);
      const earlier = all.filter(
        (submission) => isMatch(submission) && !reportedIds.includes(submission.id),
      );
      for (const one of earlier) {
        const completed = await step(this.#resolveEarlier(submission, one));
        if (completed) return completed;
        const mayRepeat = submission.isIdempotent || (one.isAllowedAgain && isTriedAgain(one));
        if (!mayRepeat) throw this.#sender.unresolved(submission, one, input, noResponse());
      }
      // The draft was corrected. Keep the record of its first version, which may still arrive.
      for (const { id } of earlier.filter((one) => one.thing !== dedupeKey))
        this.store.update(id, { draft: undefined });
      const before = await step(details.before ? details.before() : submission.prepare?.(input));
      const same = earlier.findLast((submission) => submission.thing === dedupeKey);
      const sending = this.#sender.send(
        submission,
        { thing: dedupeKey, draft, given: input, before },
        same,
      );
      return step(
        sending.catch((failure) => this.#verifyRejected(submission, earlier.at(-1), failure)),
      );
    });
  }

  /** What has become of an earlier one, if that ends the matter. */
  async #resolveEarlier(
    submission: AnySubmission,
    earlier: StoredSubmission,
  ): Promise<CompletedSubmission | undefined> {
    if (!earlier.result) return this.#sender.verify(submission, earlier);
    // Another tab has made it: here, nothing that shows knows of that.
    refetchAllPages();
    return toCompleted(earlier, earlier.result);
  }

  /** An earlier call may have arrived meanwhile, and be the reason for a refusal. */
  async #verifyRejected(
    submission: AnySubmission,
    earlier: StoredSubmission | undefined,
    failure: unknown,
  ): Promise<CompletedSubmission> {
    const isReason = earlier && failure instanceof RejectedException;
    const completed = isReason && (await this.#sender.verify(submission, earlier));
    if (completed) return completed;
    throw failure;
  }
}
