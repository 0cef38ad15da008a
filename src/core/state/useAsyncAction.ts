import { useRef, useState } from 'react';
import type { GuardOptions } from './runGuarded';
import { useGuard } from './useGuard';

/**
 * What a button sets off: the page tells a failure, and a second press while it runs does nothing. The
 * spinner stands in the button, a `LoadingButton`; where no button stays to show it, `showLoading` has the
 * page do so. What is more than a tap is a `useSubmission`.
 *
 *     const [resend, isSending] = useAsyncAction(() => run(resendOrderMail, orderId));
 */
export function useAsyncAction<Args extends readonly unknown[]>(
  callback: (...args: Args) => unknown,
  options: GuardOptions = {},
): [run: (...args: Args) => Promise<void>, isRunning: boolean] {
  const guard = useGuard();
  const isBusy = useRef(false);
  const [isRunning, setRunning] = useState(false);
  const mark = (isOn: boolean) => {
    isBusy.current = isOn;
    setRunning(isOn);
  };

  // Also when the user has it tried again: a press meanwhile would do it twice.
  const onStart = () => {
    mark(true);
    return options.onStart?.();
  };
  const onComplete = () => {
    mark(false);
    return options.onComplete?.();
  };
  async function run(...args: Args): Promise<void> {
    if (isBusy.current) return;
    const action = async () => void (await callback(...args));
    await guard(action, { isUserWaiting: true, ...options, onStart, onComplete });
  }
  return [run, isRunning];
}
