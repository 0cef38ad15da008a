import { useEffect, useEffectEvent } from 'react';
import type { GuardOptions } from '#/core/state/runGuarded';
import { useAsyncAction } from '#/core/state/useAsyncAction';
import { useIsMounted } from '#/core/state/useIsMounted';
import { runSubmission, type SubmitAttempt, type SubmitOptions } from './runSubmission';
import type { Submission, SubmissionResult } from './submission';

export type UseSubmissionOptions<Input, Result = SubmissionResult, Before = void> = GuardOptions &
  SubmitOptions<Input, Result, Before>;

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
  const isOpen = useIsMounted();
  const callOnSuccess = useEffectEvent((result: Result, sentInput: Input) =>
    onSuccess?.(result, sentInput),
  );
  // The form may show a draft that was submitted before a reload.
  useEffect(
    () => draft?.onOutcome(({ result, input }) => callOnSuccess(result as Result, input as Input)),
    [draft],
  );
  const [submit, isSubmitting] = useAsyncAction(
    (input: Input | Promise<Input>, attempt: SubmitAttempt) =>
      runSubmission(
        submission,
        input,
        { onSuccess: callOnSuccess, continueEditing, draft, before },
        attempt,
      ),
    options,
  );
  return [(input) => submit(input, { isOpen }), isSubmitting];
}
