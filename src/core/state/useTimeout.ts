import { useEffect, useEffectEvent } from 'react';

/**
 * Runs an action after a delay, unless the component unmounts or `isEnabled` becomes `false`
 * before.
 */
export function useTimeout(action: () => void, milliseconds: number, isEnabled = true): void {
  const latest = useEffectEvent(action);
  useEffect(() => {
    if (!isEnabled) return;
    const timer = setTimeout(() => latest(), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds, isEnabled]);
}
