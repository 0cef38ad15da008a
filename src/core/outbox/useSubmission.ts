import { useEffect, useEffectEvent } from 'react';
import type { GuardOptions } from '#/core/state/runGuarded';
import { useAsyncAction } from '#/core/state/useAsyncAction';
import { useIsOpen } from '#/core/state/useIsOpen';
import { type Draft, finishPress } from './draft';
import { createPress, runSubmission, type SubmitOptions } from './runSubmission';
import type { Submission, SubmissionResult } from './submission';

interface UseSubmissionOptions<Input, Result, Before>
  extends GuardOptions,
    SubmitOptions<Input, Result> {
  /**
   * Returns the previous state if the page knows it, so that the user needn't wait for `prepare`.
   */
  readonly before?: () => Before | undefined;
}

/**
 * Returns a function that sends a submission, and whether it is running. After a lost response,
 * "Try Again" and another press of the button verify the outcome first:
 *
 *     const [share, isSharing] = useSubmission(sharing, {
 *       onSuccess: ({ message }) => { close(); appNavigator().showToast(message); },
 *     });
 *     <LoadingButton isLoading={isSharing} onClick={() => share({ budgetId, points })}>
 */
export function useSubmission<Input, Result extends SubmissionResult, Before>(
  submission: Submission<Input, Result, Before>,
  {
    onSuccess,
    continueEditing,
    draft,
    before,
    ...options
  }: UseSubmissionOptions<Input, Result, Before> = {},
): [submit: (input: Input | Promise<Input>) => Promise<void>, isSubmitting: boolean] {
  const isOpen = useIsOpen();
  const callOnSuccess = useEffectEvent((result: Result, sentInput: Input) =>
    onSuccess?.(result, sentInput),
  );
  // The form may show a draft that was submitted before a reload.
  useEffect(
    () => draft?.subscribe(({ result, input }) => callOnSuccess(result as Result, input as Input)),
    [draft],
  );
  const canContinue = () => continueEditing !== undefined && isOpen();
  return usePress(
    () => createPress(submission, { before, canContinue }),
    (press, input: Input | Promise<Input>) =>
      runSubmission(
        press,
        submission,
        input,
        { onSuccess: callOnSuccess, continueEditing, draft },
        isOpen,
      ),
    draft,
    options,
  );
}

/**
 * Like `useAsyncAction`, for presses of a button that must not get lost. A press ends when the user
 * has closed the message about its failure. The draft is kept until then.
 */
export function usePress<P extends { close(): void }, Input>(
  createPress: () => P,
  send: (press: P, input: Input) => Promise<void>,
  draft: Draft | undefined,
  options: GuardOptions,
): [submit: (input: Input) => Promise<void>, isSubmitting: boolean] {
  const [run, isSubmitting] = useAsyncAction(send, options);
  const submit = async (input: Input) => {
    const press = createPress();
    await finishPress(press, run(press, input), draft);
  };
  return [submit, isSubmitting];
}
