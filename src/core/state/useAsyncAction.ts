import { useRef, useState } from 'react';
import type { GuardOptions } from './runGuarded';
import { useGuard } from './useGuard';

/**
 * Returns a function that runs the callback, and whether it is running. Further calls are ignored
 * until it has finished. The page shows errors. Use a `LoadingButton` for the spinner, or
 * `showLoading` if the button disappears. For payments, posts and the like, use `useSubmission`.
 *
 *     const [resend, isSending] = useAsyncAction(() => run(resendOrderMail, orderId));
 */
export function useAsyncAction<Args extends readonly unknown[]>(
  callback: (...args: Args) => unknown,
  options: GuardOptions = {},
): [run: (...args: Args) => Promise<void>, isRunning: boolean] {
  const guard = useGuard();
  const isRunningNow = useRef(false);
  const [isRunning, setRunning] = useState(false);
  const updateRunning = (newValue: boolean) => {
    isRunningNow.current = newValue;
    setRunning(newValue);
  };

  // `onStart` also runs for a retry, which must block the button, too.
  const onStart = () => {
    updateRunning(true);
    return options.onStart?.();
  };
  const onComplete = () => {
    updateRunning(false);
    return options.onComplete?.();
  };
  async function run(...args: Args): Promise<void> {
    if (isRunningNow.current) return;
    const action = async () => void (await callback(...args));
    await guard(action, { isUserWaiting: true, ...options, onStart, onComplete });
  }
  return [run, isRunning];
}
