import { AppException } from '#/core/failures/appException';
import { isSameJson } from '#/core/records/isSameJson';
import type { Guard } from '#/core/state/useGuard';
import { backgroundOutcome } from './backgroundOutcome';
import type { Draft } from './draft';
import { Press, type PressOptions } from './press';
import type { AnySubmission, Submission, SubmissionResult } from './submission';
import { outbox, submissionStore } from './unsentData';

export interface SubmitOptions<Input, Result> {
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
}

export const createPress = <Input, Result extends SubmissionResult, Before>(
  submission: Submission<Input, Result, Before>,
  options?: PressOptions,
) => new Press(outbox(), submission as unknown as AnySubmission, options);

/** Sends a submission from a function that isn't a hook. By default, the page shows a loading indicator. */
export async function submitWithGuard<Input, Result extends SubmissionResult, Before>(
  guard: Guard,
  submission: Submission<Input, Result, Before>,
  input: Input,
  onSuccess: (result: Result) => unknown,
  options: Parameters<Guard>[1] = { showLoading: true },
  isOpen?: () => boolean,
): Promise<void> {
  const press = createPress(submission);
  await guard(() => runSubmission(press, submission, input, { onSuccess }, isOpen), options);
  press.close();
}

/**
 * Sends a submission once, and reports the result: on its page, or as a message if that has closed.
 */
export async function runSubmission<Input, Result extends SubmissionResult, Before>(
  press: Press,
  { name }: Submission<Input, Result, Before>,
  input: Input | Promise<Input>,
  { draft, onSuccess, continueEditing }: SubmitOptions<Input, Result> = {},
  isOpen = () => true,
): Promise<void> {
  const newInput = await input;
  const completedSubmission = await addSubject(
    press.submit(newInput, draft?.id),
    name(newInput),
    isOpen,
  );
  const result = completedSubmission.result as Result;
  const sentInput = completedSubmission.input as Input;
  const { id } = completedSubmission;
  draft?.delete();
  const sentName = name(sentInput);
  if (!isOpen()) return backgroundOutcome().set({ id, name: sentName, message: result.message });
  submissionStore().markAsRead(id);
  if (isSameJson(sentInput, newInput)) return void (await onSuccess?.(result, sentInput));
  const message = `${sentName}: ${result.message}`;
  await (continueEditing ?? onSuccess)?.({ ...result, message }, sentInput, newInput);
}

/** Adds the name of the submission to the message about a failure if its page has closed. */
export async function addSubject<T>(
  promise: Promise<T>,
  name: string,
  isOpen: () => boolean,
): Promise<T> {
  try {
    return await promise;
  } catch (failure) {
    if (failure instanceof AppException && !isOpen()) failure.subject ||= name;
    throw failure;
  }
}
