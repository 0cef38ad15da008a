import { useEffect, useEffectEvent } from 'react';
import type { GuardOptions } from '#/core/state/runGuarded';
import { useMounted } from '#/core/state/useMounted';
import { useWork } from '#/core/state/useWork';
import { carryOut, type Ending, type Press } from './carryOut';
import type { Change, Done } from './change';

export type ChangeOptions<Given, Result = Done, Before = void> = GuardOptions &
  Ending<Given, Result, Before>;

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
  { done, continueEditing, draft, before, ...options }: ChangeOptions<Given, Result, Before> = {},
): [start: (given: Given | Promise<Given>) => Promise<void>, isRunning: boolean] {
  const isOpen = useMounted();
  const onDone = useEffectEvent((result: Result, made: Given) => done?.(result, made));
  useEffect(
    () => draft?.onArrival(({ result, given }) => onDone(result as Result, given as Given)),
    [draft],
  );
  const [start, isRunning] = useWork(
    (given: Given | Promise<Given>, press: Press) =>
      carryOut(change, given, { done: onDone, continueEditing, draft, before }, press),
    options,
  );
  return [(given) => start(given, { isOpen }), isRunning];
}
