import { AppException } from '#/core/failures/appException';
import { EarlierArrivedException } from '#/core/failures/earlierArrivedException';
import { UnresolvedSubmissionException } from '#/core/failures/outcomeUnknownException';
import { backgroundOutcome } from './backgroundOutcome';
import type { Draft } from './drafts';
import { isSameJson } from './isSameJson';
import type { Submission, SubmissionResult } from './submission';
import type { CompletedSubmission } from './submissionStore';
import { outbox, submissionStore } from './unsentData';

/** One press of a button, with all its retries. */
export interface SubmitAttempt {
  /** Whether the page is still open. If not, messages include the name of the submission. */
  readonly isOpen: () => boolean;
  /** The id of the stored submission, if the outcome of the last try is unknown. */
  unresolvedId?: string;
}

export interface SubmitOptions<Input, Result, Before = unknown> {
  /** Runs on the page after success, for example to show a message and to close the page. */
  readonly onSuccess?: (result: Result, sentInput: Input) => unknown;
  /**
   * For forms that create something editable. Runs instead of `onSuccess` if an earlier version has
   * arrived, whose response was lost: `newInput` are the user's changes since then. Without it, the
   * form stays open, and the user decides whether to send these too.
   */
  readonly continueEditing?: (result: Result, arrivedInput: Input, newInput: Input) => unknown;
  /** The draft that is submitted. It is deleted once the submission has arrived. */
  readonly draft?: Draft;
  /**
   * Returns the previous state if the page knows it, so that the user needn't wait for `prepare`.
   */
  readonly before?: () => Before | undefined;
}

/**
 * Sends a submission once, and reports the outcome: on its page, or as a message if that has
 * closed.
 */
export async function runSubmission<Input, Result extends SubmissionResult, Before>(
  submission: Submission<Input, Result, Before>,
  input: Input | Promise<Input>,
  options: SubmitOptions<Input, Result, Before> = {},
  attempt: SubmitAttempt = { isOpen: () => true },
): Promise<void> {
  const promise = submit(submission, input, options, attempt);
  // Don't wait for `input` first. If the user leaves the page before, the draft must not be
  // deleted.
  void options.draft?.send(promise);
  const outcome = await promise;
  if (!outcome) return;

  const { id, result, input: sentInput, newInput, isEarlier } = outcome;
  const message = `${submission.name(sentInput)}: ${result.message}`;
  if (!attempt.isOpen()) return backgroundOutcome().set({ id, message });
  submissionStore().markAsRead(id);
  const { onSuccess, continueEditing } = options;
  if (!isEarlier) return void (await onSuccess?.(result, sentInput));
  const namedResult = { ...result, message };
  await (continueEditing
    ? continueEditing(namedResult, sentInput, newInput)
    : onSuccess?.(namedResult, sentInput));
}

interface SubmitOutcome<Input, Result> extends CompletedSubmission<Input, Result> {
  readonly newInput: Input;
  /** Whether an earlier version has arrived, and `newInput` wasn't sent. */
  readonly isEarlier: boolean;
}

async function submit<Input, Result extends SubmissionResult, Before>(
  submission: Submission<Input, Result, Before>,
  input: Input | Promise<Input>,
  { draft, before, continueEditing }: SubmitOptions<Input, Result, Before>,
  attempt: SubmitAttempt,
): Promise<SubmitOutcome<Input, Result> | undefined> {
  const newInput = await input;
  const completedSubmission = await annotateFailure(
    attempt,
    submission.name(newInput),
    outbox().submit(submission, newInput, {
      draft: draft?.id,
      unresolvedId: attempt.unresolvedId,
      before,
    }),
  );
  if (!completedSubmission) return undefined;
  const isEarlier = !isSameJson(completedSubmission.input, newInput);
  const endsForm = continueEditing || submission.isIdempotent || submission.happensOnce;
  if (isEarlier && !endsForm)
    throw earlierArrived(submission, completedSubmission, newInput, attempt);
  return { ...completedSubmission, newInput, isEarlier };
}

/** Ends the earlier submission. The form keeps its draft, which the user can send as a new one. */
function earlierArrived<Input>(
  { name }: Pick<Submission<Input>, 'name'>,
  { id, input, result }: CompletedSubmission<Input>,
  newInput: Input,
  attempt: SubmitAttempt,
): EarlierArrivedException {
  submissionStore().update(id, { draft: undefined });
  submissionStore().markAsRead(id);
  attempt.unresolvedId = undefined;
  return new EarlierArrivedException(result.message, name(input), id, name(newInput));
}

/**
 * Prepares a failure for the user: a retry continues with the same submission, and the message has
 * its name if the page has closed.
 */
export async function annotateFailure<T>(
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
