import { AppException } from '#/core/failures/appException';
import { EarlierArrivedException } from '#/core/failures/earlierArrivedException';
import { UnresolvedSubmissionException } from '#/core/failures/outcomeUnknownException';
import { backgroundOutcome } from './backgroundOutcome';
import type { Draft } from './drafts';
import type { Submission, SubmissionResult } from './submission';
import type { CompletedSubmission } from './submissionStore';
import { isSameJson } from './submissionTimeouts';
import { outbox, submissionStore } from './unsentData';

/** One press of a button, which may be tried more than once. */
export interface SubmitAttempt {
  /** Whether the page still shows. Afterwards the outcome is told by the name of the change. */
  readonly isOpen: () => boolean;
  /** The last attempt, if nobody knows what came of it. */
  unresolvedId?: string;
}

export interface SubmitOptions<Input, Result, Before = unknown> {
  /** What follows on the page once it has arrived: a message, a closing page. */
  readonly onSuccess?: (result: Result, made: Input) => unknown;
  /**
   * For forms that create something editable. Runs instead of `onSuccess` if an earlier version has arrived, whose
   * response was lost: `entered` are the user's changes since then. Without it, the form stays open, and the
   * user decides whether to send these too.
   */
  readonly continueEditing?: (result: Result, arrived: Input, entered: Input) => unknown;
  /** What the change is made of. It waits there until it has arrived. */
  readonly draft?: Draft;
  /** What the page knows of how it was before, in place of `prepare`: nobody has to wait for that. */
  readonly before?: () => Before | undefined;
}

/** Makes a change once, and tells the person who has made it what came of it. */
export async function runSubmission<Input, Result extends SubmissionResult, Before>(
  submission: Submission<Input, Result, Before>,
  input: Input | Promise<Input>,
  { onSuccess, continueEditing, draft, before }: SubmitOptions<Input, Result, Before> = {},
  attempt: SubmitAttempt = { isOpen: () => true },
): Promise<void> {
  const submit = async () => {
    const newInput = await input;
    const details = { draft: draft?.id, unresolvedId: attempt.unresolvedId, before };
    const completed = await recordFailure(
      attempt,
      submission.name(newInput),
      outbox().submit(submission, newInput, details),
    );
    if (!completed) return undefined;
    const isEarlier = !isSameJson(completed.input, newInput);
    const endsForm = continueEditing || submission.isIdempotent || submission.happensOnce;
    if (isEarlier && !endsForm) throw onlyEarlier(submission, completed, newInput, attempt);
    return { ...completed, entered: newInput, isEarlier };
  };
  const promise = submit();
  // Whoever leaves while the last of it is put together has sent it all the same.
  void draft?.send(promise);
  const outcome = await promise;
  if (!outcome) return;
  const { result, input: made, entered, isEarlier } = outcome;
  const message = `${submission.name(made)}: ${result.message}`;
  if (!attempt.isOpen()) return backgroundOutcome().set({ id: outcome.id, message });
  submissionStore().markAsRead(outcome.id);
  if (!isEarlier) return void (await onSuccess?.(result, made));
  const named = { ...result, message };
  await (continueEditing ? continueEditing(named, made, entered) : onSuccess?.(named, made));
}

/** What was entered since keeps its draft, and can be sent as a submission of its own. */
function onlyEarlier<Given>(
  { name }: Pick<Submission<Given>, 'name'>,
  { id, input, result }: CompletedSubmission<Given>,
  newInput: Given,
  attempt: SubmitAttempt,
): EarlierArrivedException {
  submissionStore().update(id, { draft: undefined });
  submissionStore().markAsRead(id);
  attempt.unresolvedId = undefined;
  return new EarlierArrivedException(result.message, name(input), id, name(newInput));
}

/** What fails when the page has closed says what it speaks of, and trying it again is no new press. */
export async function recordFailure<T>(
  attempt: SubmitAttempt,
  name: string,
  promise: Promise<T>,
): Promise<T> {
  try {
    return await promise;
  } catch (failure) {
    if (failure instanceof UnresolvedSubmissionException) attempt.unresolvedId = failure.id;
    else if (failure instanceof AppException && !attempt.isOpen()) failure.subject = name;
    throw failure;
  }
}
