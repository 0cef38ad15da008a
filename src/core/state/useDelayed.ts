import { useEffect, useEffectEvent } from 'react';

/** Does something after a while, unless the view is gone by then or no longer wants it. */
export function useDelayed(act: () => void, milliseconds: number, isWanted = true): void {
  const latest = useEffectEvent(act);
  useEffect(() => {
    if (!isWanted) return;
    const timer = setTimeout(() => latest(), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds, isWanted]);
}
