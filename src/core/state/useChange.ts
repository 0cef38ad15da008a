import { useState } from 'react';
import { unfinishedWork } from '#/core/session/unfinishedWork';
import { useKeep, useKept } from '#/core/session/useKept';
import { type Attempt, type Change, sendOnce } from './change';
import { useWork, type WorkOptions } from './useWork';

interface ChangeOptions extends WorkOptions {
  /**
   * Names the change. Should its answer get lost, a user who goes back and begins anew would do it twice: the
   * new page looks for it first.
   */
  readonly name?: string;
}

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
  { name, ...options }: ChangeOptions = {},
): [start: (given: Given | Promise<Given>) => Promise<void>, isRunning: boolean] {
  // A draft that may have arrived must not be sent twice, even when the user comes back to it later.
  const place = name === undefined && options.draft ? `attempt: ${options.draft}` : undefined;
  const kept = useKept<Attempt<Given, Before>>(place);
  const [attempt] = useState<Attempt<Given, Before>>(
    () => kept ?? (name === undefined ? {} : attemptAt(name)),
  );
  // Each draft that waits has its own, side by side with it.
  useKeep(place, () => attempt, options.draft);
  return useWork(async (given: Given | Promise<Given>) => sendOnce(change, attempt, await given), {
    looksFirst: true,
    ...options,
  });
}

/** No change is on its way for so long: the same one, made later, is meant as a new one. */
const LONGEST_WAY = 10 * 60_000;

/** The same for all pages that make this change. */
function attemptAt<Given, Before>(name: string): Attempt<Given, Before> {
  const place = `attempt: ${name}`;
  const known = unfinishedWork().find<Attempt<Given, Before>>(place);
  const attempt = known ?? {};
  if (!known) unfinishedWork().keep(place, attempt);
  if (attempt.lost && Date.now() - attempt.lost.at > LONGEST_WAY) attempt.lost = undefined;
  return attempt;
}
