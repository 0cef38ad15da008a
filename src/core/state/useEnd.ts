import { useEffect, useState } from 'react';
import { useMounted } from './useMounted';

/**
 * Ends what was made with the view. React may take a view's effects back and run them again at once: only one
 * that stays away has closed.
 */
export function useEnd(end: () => void): void {
  const isMounted = useMounted();
  const [endOnce] = useState(() => end);
  useEffect(
    () => () =>
      queueMicrotask(() => {
        if (!isMounted()) endOnce();
      }),
    [isMounted, endOnce],
  );
}
