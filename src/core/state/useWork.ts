import { useRef, useState } from 'react';
import { unfinishedWork } from '#/core/session/unfinishedWork';
import type { GuardOptions } from './runGuarded';
import { useGuard } from './useGuard';

export interface WorkOptions extends GuardOptions {
  /**
   * The place whose draft is sent, as `useKeptForm` and its like name it. Should it be refused after the
   * user has left, they find the draft there again.
   */
  readonly draft?: string;
}

/**
 * What a button sets off: the page tells a failure, and a second press while it runs does nothing. The
 * spinner stands in the button, a `WorkButton`; where no button stays to show it, `showLoading` has the
 * page do so. What could hurt when done twice is a `useChange`.
 *
 *     const [resend, isSending] = useWork(() => run(resendOrderMail, orderId));
 */
export function useWork<Given extends readonly unknown[]>(
  work: (...given: Given) => unknown,
  { draft, ...options }: WorkOptions = {},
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
    let isDone = false;
    const act = async () => {
      await work(...given);
      isDone = true;
    };
    const ended = guard(act, {
      isAwaited: true,
      ...options,
      onStart,
      onComplete,
    });
    if (draft)
      unfinishedWork().send(
        draft,
        ended.then(() => isDone),
      );
    await ended;
  }
  return [start, isRunning];
}
