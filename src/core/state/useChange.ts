import { useState } from 'react';
import { useKeep, useKept } from '#/core/session/useKept';
import { type Attempt, type Change, sendOnce } from './change';
import { useWork, type WorkOptions } from './useWork';

/**
 * What a button sets off, where doing it twice would hurt: points, posts, approvals. Should the answer
 * get lost, "Try Again" and another press look first what came of it:
 *
 *     const [share, isSharing] = useChange({
 *       send: (points: number) => run(sharePoints, { budgetId, points }),
 *       lookBefore: () => fetchBalance(budgetId),
 *       lookAfter: async (points, before) => …,
 *       done: ({ message }) => { close(); appNavigator().showToast(message); },
 *     });
 */
export function useChange<Given = void, Result = unknown, Before = void>(
  change: Change<Given, Result, Before>,
  options: WorkOptions = {},
): [start: (given: Given | Promise<Given>) => Promise<void>, isRunning: boolean] {
  // A draft that may have arrived must not be sent twice, even when the user comes back to it later.
  const place = options.draft && `attempt: ${options.draft}`;
  const kept = useKept<Attempt<Given, Before>>(place);
  const [attempt] = useState<Attempt<Given, Before>>(() => kept ?? {});
  useKeep(place, () => attempt.lost && attempt, options.draft);
  return useWork(async (given: Given | Promise<Given>) => sendOnce(change, attempt, await given), {
    looksFirst: true,
    ...options,
  });
}
