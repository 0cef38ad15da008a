import { useState } from 'react';

/** Milliseconds within which the second tap of a double tap happens. */
export const SECOND_TAP_MILLISECONDS = 420;

/** Whether a popup accepts taps yet. It ignores the second tap of the double tap that opened it. */
export function useTapDelay(): readonly [acceptsTaps: boolean, onDidPresent: () => void] {
  const [openedAt] = useState(Date.now);
  const [acceptsTaps, setAcceptsTaps] = useState(false);
  const onDidPresent = () => {
    const remainingDelay = openedAt + SECOND_TAP_MILLISECONDS - Date.now();
    setTimeout(() => setAcceptsTaps(true), Math.max(0, remainingDelay));
  };
  return [acceptsTaps, onDidPresent];
}
