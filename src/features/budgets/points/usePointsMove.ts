import { useRef } from 'react';
import { OutcomeUnknown } from '#/core/failures/outcomeUnknown';
import { useWork } from '#/core/state/useWork';
import { fetchOpenBudget, type OpenBudget } from '#/models/budgets/openBudget';
import { pointsMoved } from '#/models/points/pointUpdates';
import type { AddPointsDomain } from '#/models/points/records';
import { appNavigator } from '#/navigation/appNavigator';

interface PointsMove {
  readonly budgetId: string;
  readonly send: (points: number) => Promise<AddPointsDomain>;
  /** What there is in the place where the points come or go. */
  readonly balanceIn: (budget: OpenBudget) => number;
  /** Whether they come or go there. */
  readonly sign: 1 | -1;
  readonly onMoved: () => void;
}

/**
 * Moves points once. When the answer gets lost, nobody knows whether they have gone; then the balance
 * tells. If others have moved some too, it can't, and nothing is sent again.
 */
export function usePointsMove({ budgetId, send, balanceIn, sign, onMoved }: PointsMove) {
  const lost = useRef<{ before: number; after: number; failure: OutcomeUnknown }>(undefined);
  const look = async () => balanceIn(await fetchOpenBudget(budgetId));

  const move = async (points: number) => {
    const before = await look();
    try {
      const { message } = await send(points);
      onMoved();
      appNavigator().showSuccessSnackBar(message);
    } catch (failure) {
      if (failure instanceof OutcomeUnknown) {
        lost.current = { before, after: before + sign * points, failure };
        pointsMoved();
      }
      throw failure;
    }
  };
  const findOut = async () => {
    const { before, after, failure } = lost.current ?? {};
    const now = await look();
    if (now !== after && now !== before) throw failure;
    if (now === after) onMoved();
    return now === after;
  };
  return useWork(move, { findOut });
}
