import { useEffect, useState } from 'react';
import { useIsMounted } from './useIsMounted';

/**
 * Runs a callback when the component unmounts. In contrast to the cleanup of an effect, it doesn't
 * run when React's strict mode repeats all effects.
 */
export function useUnmount(onUnmount: () => void): void {
  const isMounted = useIsMounted();
  const [callback] = useState(() => onUnmount);
  useEffect(
    () => () =>
      queueMicrotask(() => {
        if (!isMounted()) callback();
      }),
    [isMounted, callback],
  );
}
