import { OutcomeUnknown } from '#/core/failures/outcomeUnknown';
import { Refusal } from '#/core/failures/refusal';
import { Observable } from '#/core/observable';
import { usePreference } from '#/core/preferences/usePreference';
import { equals } from '#/core/records/equality';
import { useChange } from '#/core/state/useChange';
import { useObservable } from '#/core/state/useObservable';
import { arrived } from '#/messages/arrived';
import { text } from '#/messages/text';
import { budgetUpdates } from '#/models/budgets/budgetUpdates';
import { fetchOpenBudget, type OpenBudget } from '#/models/budgets/openBudget';
import { pointsMoved } from '#/models/points/pointUpdates';
import type { AddPointsDomain } from '#/models/points/records';
import { appNavigator } from '#/navigation/appNavigator';
import { formatBalance } from '#/views/format/points';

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
 * Points are on their way. If the user goes back meanwhile and sends them again, since the balance still
 * shows them, that has to wait for the outcome of the first ones.
 */
const isMoving = new Observable(false);

interface Moved {
  readonly message: string;
  /** What the user has left in the budget. */
  readonly balance: number;
}

/**
 * Moves points once. When the answer gets lost, only the balances at both ends prove that they have gone:
 * others may have taken as many from the one end, but hardly brought them to the other.
 */
export function usePointsMove({ budgetId, send, from, to, isGain, onMoved }: PointsMove) {
  const pointsName = usePreference('pointsName');
  let present = '';
  const [start, isSending] = useChange<number, Moved, OpenBudget>(
    {
      lookBefore: () => fetchOpenBudget(budgetId),
      send: async (points, before) => {
        const { message } = await send(points);
        return { message, balance: before.balance + (isGain ? points : -points) };
      },
      lookAfter: async (points, before) => {
        const now = await fetchOpenBudget(budgetId);
        present = text('balance', formatBalance(from(now)), pointsName);
        const arriving = to(before);
        const expected = [
          rounded(from(before) - points),
          arriving === undefined ? undefined : rounded(arriving + points),
        ];
        const hasMoved = equals([from(now), to(now)], expected);
        return hasMoved ? { ...arrived(), balance: now.balance } : undefined;
      },
      hint: () => present,
      done: ({ message, balance }) => {
        onMoved();
        // The service says so too, if it can be asked: an old balance would have them sent again.
        budgetUpdates.change(budgetId, { balance });
        appNavigator().showSuccessSnackBar(message);
      },
    },
    {
      onStart: () => isMoving.set(true),
      // A refusal often means that there is less by now than the page says.
      onError: (failure) => {
        if (failure instanceof OutcomeUnknown || failure instanceof Refusal) pointsMoved();
      },
      onComplete: () => isMoving.set(false),
    },
  );
  const begin = async (points: number) => {
    if (!isMoving.value) await start(points);
  };
  const isHeld = useObservable(isMoving, (isOn) => isOn) && !isSending;
  return [begin, { isSending, isHeld }] as const;
}

/** Shares may have parts of a point, whose sums don't quite meet: 100.1 less 100 is not 0.1. */
const rounded = (balance: number) => Math.round(balance * 100) / 100;
