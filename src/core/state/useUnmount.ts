import { useEffect, useState } from 'react';
import { useIsMounted } from './useIsMounted';

/**
 * Ends what was made with the view. React may take a view's effects back and run them again at once: only one
 * that stays away has closed.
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
