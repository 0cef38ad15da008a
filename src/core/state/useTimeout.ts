import { useEffect, useEffectEvent } from 'react';

/**
 * Runs an action after a delay, unless the component unmounts or `isEnabled` becomes `false`
 * before.
 */
export function useTimeout(action: () => void, milliseconds: number, isEnabled = true): void {
  const latestAction = useEffectEvent(action);
  useEffect(() => {
    if (!isEnabled) return;
    const timer = setTimeout(() => latestAction(), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds, isEnabled]);
}
