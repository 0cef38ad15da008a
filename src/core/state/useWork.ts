import { useRef, useState } from 'react';
import type { GuardOptions } from './runGuarded';
import { useGuard } from './useGuard';

/**
 * What a button sets off: it runs with the page's loader and the page's way to tell a failure, and a
 * second press while it runs does nothing.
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

  async function start(...given: Given): Promise<void> {
    if (isUnderWay.current) return;
    mark(true);
    const onComplete = () => {
      mark(false);
      return options.onComplete?.();
    };
    await guard(() => work(...given), { ...options, onComplete });
  }
  return [start, isRunning];
}
