import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { SERVER_TIMEOUT_MS } from '#/core/outbox/submission';
import { sleep } from '#/core/sleep';

/**
 * Times at which the hint is loaded again, because a lost request may still change the data. At the
 * last one, the backend has surely finished.
 */
const RELOAD_AFTER_MS = [10_000, 30_000, SERVER_TIMEOUT_MS];
const TIME_TO_READ_MS = 1000;

/** A hint that helps the user decide, such as the current balance. */
interface CurrentHint {
  /** `undefined` while it is loading. */
  readonly hint: string | undefined;
  /** Whether the user had time to read it. */
  readonly isRead: boolean;
  /** Loads the hint again. Resolves to whether it is unchanged. */
  readonly check: () => Promise<boolean>;
}

export function useCurrentHint(load: () => Promise<string>): CurrentHint {
  const [hint, setHint] = useState<string>();
  const [isRead, setRead] = useState(false);
  const lastHint = useRef<string>(undefined);

  const check = async () => {
    setHint(undefined);
    setRead(false);
    const newHint = await load();
    const isSame = lastHint.current === undefined || lastHint.current === newHint;
    lastHint.current = newHint;
    setHint(newHint);
    if (!isSame) await sleep(TIME_TO_READ_MS);
    setRead(true);
    return isSame;
  };

  const reload = useEffectEvent(() => void (isRead && check()));
  const start = useEffectEvent(() => void check());
  useEffect(() => {
    start();
    const timers = RELOAD_AFTER_MS.map((time) => setTimeout(() => reload(), time));
    return () => timers.forEach(clearTimeout);
  }, []);
  return { hint, isRead, check };
}
