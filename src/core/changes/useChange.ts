import { useEffectEvent } from 'react';
import type { GuardOptions } from '#/core/state/runGuarded';
import { useMounted } from '#/core/state/useMounted';
import { useWork } from '#/core/state/useWork';
import { carryOut, type Ending, type Press } from './carryOut';
import type { Change, Done } from './change';

/**
 * What a button sets off, where it is more than a tap. Should the answer get lost, "Try Again" and another
 * press find out first what came of it, and so does whoever begins anew:
 *
 *     const [share, isSharing] = useChange(sharing, {
 *       done: ({ message }) => { close(); appNavigator().showToast(message); },
 *     });
 *     <WorkButton isRunning={isSharing} onClick={() => share({ budgetId, points })}>
 */
export function useChange<Given, Result extends Done, Before>(
  change: Change<Given, Result, Before>,
  { done, draft, ...options }: GuardOptions & Ending<Given, Result> = {},
): [start: (given: Given | Promise<Given>) => Promise<void>, isRunning: boolean] {
  const isOpen = useMounted();
  const onDone = useEffectEvent((...outcome: [Result, Given, Given]) => done?.(...outcome));
  const [start, isRunning] = useWork(async (given: Given | Promise<Given>, press: Press) => {
    await carryOut(change, await given, { done: onDone, draft }, press);
  }, options);
  return [(given) => start(given, { isOpen }), isRunning];
}
