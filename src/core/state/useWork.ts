import { useRef, useState } from 'react';
import type { GuardOptions } from './runGuarded';
import { useGuard } from './useGuard';

/**
 * What a button sets off: the page tells a failure, and a second press while it runs does nothing. The
 * spinner stands in the button, a `WorkButton`; where no button stays to show it, `showLoading` has the
 * page do so. What is more than a tap is a `useChange`.
 *
 *     const [resend, isSending] = useWork(() => run(resendOrderMail, orderId));
 */
export function useWork<Given extends readonly unknown[]>(
  work: (...given: Given) => unknown,
  options: GuardOptions = {},
): [start: (...given: Given) => Promise<void>, isRunning: boolean] {
  const guard = useGuard();
  const isUnderWay = useRef(false);
  const [isRunning, setRunning] = useState(false);
  const mark = (isOn: boolean) => {
    isUnderWay.current = isOn;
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
  async function start(...given: Given): Promise<void> {
    if (isUnderWay.current) return;
    const act = async () => void (await work(...given));
    await guard(act, { isAwaited: true, ...options, onStart, onComplete });
  }
  return [start, isRunning];
}
