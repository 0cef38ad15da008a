import { useEffect, useEffectEvent } from 'react';

/** Does something after a while, unless the view is gone by then or no longer wants it. */
export function useTimeout(action: () => void, milliseconds: number, isEnabled = true): void {
  const latest = useEffectEvent(action);
  useEffect(() => {
    if (!isEnabled) return;
    const timer = setTimeout(() => latest(), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds, isEnabled]);
}
