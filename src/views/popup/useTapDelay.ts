import { useState } from 'react';

/** By then an impatient finger has tapped twice. */
export const SECOND_TAP_MILLISECONDS = 420;

/** Whether a sheet or a dialog takes presses yet: the second tap is not for what has just come under it. */
export function useTapDelay(): readonly [acceptsTaps: boolean, onDidPresent: () => void] {
  const [opened] = useState(Date.now);
  const [acceptsTaps, setAcceptsTaps] = useState(false);
  const onDidPresent = () => {
    const rest = opened + SECOND_TAP_MILLISECONDS - Date.now();
    setTimeout(() => setAcceptsTaps(true), Math.max(0, rest));
  };
  return [acceptsTaps, onDidPresent];
}
