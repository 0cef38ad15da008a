import { useRef } from 'react';
import { OutcomeUnknown } from '#/core/failures/outcomeUnknown';
import { Refusal } from '#/core/failures/refusal';
import { Observable } from '#/core/observable';
import { equals } from '#/core/records/equality';
import { useObservable } from '#/core/state/useObservable';
import { useWork } from '#/core/state/useWork';
import { budgetUpdates } from '#/models/budgets/budgetUpdates';
import { fetchOpenBudget, type OpenBudget } from '#/models/budgets/openBudget';
import { pointsMoved } from '#/models/points/pointUpdates';
import type { AddPointsDomain } from '#/models/points/records';
import { appNavigator } from '#/navigation/appNavigator';

interface PointsMove {
  readonly budgetId: string;
  readonly send: (points: number) => Promise<AddPointsDomain>;
  /** What there is where the points go away from. */
  readonly from: (budget: OpenBudget) => number;
  /** What there is where they arrive; undefined where the user can't see that. */
  readonly to: (budget: OpenBudget) => number | undefined;
  /** Whether the user has more in the budget afterwards, or less. */
  readonly isGain: boolean;
  readonly onMoved: () => void;
}

/**
 * Points are on their way. On a slow day somebody goes back and sends them once more, since they are
 * all still there: that has to wait until it is known what came of the first ones.
 */
const isMoving = new Observable(false);

type Balances = readonly [from: number, to: number | undefined];

/**
 * Moves points once. When the answer gets lost, nobody knows whether they have gone; then the balances
 * at both ends tell: others may have taken as many from the one end, but hardly brought them to the
 * other. If the two don't agree, nothing is known, and nothing is sent again.
 */
export function usePointsMove({ budgetId, send, from, to, isGain, onMoved }: PointsMove) {
  const lost = useRef<{ before: Balances; after: Balances; failure: OutcomeUnknown }>(undefined);
  const balancesIn = (budget: OpenBudget): Balances => [from(budget), to(budget)];

  const move = async (points: number) => {
    const budget = await fetchOpenBudget(budgetId);
    const before = balancesIn(budget);
    try {
      const { message } = await send(points);
      onMoved();
      // The service says so too, if it can be asked: an old balance would have them sent again.
      const balance = budget.balance + (isGain ? points : -points);
      budgetUpdates.change(budgetId, { balance });
      appNavigator().showSuccessSnackBar(message);
    } catch (failure) {
      if (failure instanceof OutcomeUnknown) {
        const [left, arrived] = before;
        const after = [
          rounded(left - points),
          arrived === undefined ? undefined : rounded(arrived + points),
        ] as const;
        lost.current = { before, after, failure };
      }
      // A refusal often means that there is less by now than the page says.
      if (failure instanceof OutcomeUnknown || failure instanceof Refusal) pointsMoved();
      throw failure;
    }
  };
  const findOut = async () => {
    const { before, after, failure } = lost.current ?? {};
    const now = balancesIn(await fetchOpenBudget(budgetId));
    const hasMoved = equals(now, after);
    if (!hasMoved && !equals(now, before)) throw failure;
    if (hasMoved) onMoved();
    return hasMoved;
  };
  const [start] = useWork(move, {
    findOut,
    onStart: () => isMoving.set(true),
    onComplete: () => isMoving.set(false),
  });
  const begin = async (points: number) => {
    if (!isMoving.value) await start(points);
  };
  return [begin, useObservable(isMoving, (isOn) => isOn)] as const;
}

/** Shares may have parts of a point, whose sums don't quite meet: 100.1 less 100 is not 0.1. */
const rounded = (balance: number) => Math.round(balance * 100) / 100;
