import { useEffect, useState } from 'react';
import { useIsMounted } from './useIsMounted';

/**
 * Runs a callback when the component unmounts. In contrast to an effect's cleanup, it ignores
 * React's strict mode, which runs all effects twice.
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
