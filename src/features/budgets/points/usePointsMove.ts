import { useId } from 'react';
import { OutcomeUnknown } from '#/core/failures/outcomeUnknown';
import { Refusal } from '#/core/failures/refusal';
import { Observable } from '#/core/observable';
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
import { usePointsName } from '#/views/format/usePointsName';

interface PointsMove {
  readonly budgetId: string;
  /** Tells it from the other moves of this budget. */
  readonly name: string;
  readonly send: (points: number) => Promise<AddPointsDomain>;
  /** What there is where the points go away from. */
  readonly from: (budget: OpenBudget) => number;
  /** What there is where they arrive; undefined where the user can't see that. */
  readonly to: (budget: OpenBudget) => number | undefined;
  /** What has changed in the budget. */
  readonly after: (before: OpenBudget, points: number) => Partial<OpenBudget>;
  readonly onMoved: () => void;
}

/**
 * Points are on their way. If the user goes back meanwhile and sends them again, since the balance still
 * shows them, that has to wait for the outcome of the first ones.
 */
const isMoving = new Observable(false);

interface Given {
  readonly points: number;
  /** On a page that was opened anew, as many points may be meant for something else. */
  readonly page: string;
}

/**
 * Moves points once. When the answer gets lost, only the balances at both ends prove that they have gone:
 * others may have taken as many from the one end, but hardly brought them to the other.
 */
export function usePointsMove(move: PointsMove) {
  const { budgetId, name, send, from, to, after, onMoved } = move;
  const endsOf = (budget: OpenBudget) => [from(budget), to(budget)];
  const page = useId();
  const pointsName = usePointsName();
  let present = '';
  const [start, isSending] = useChange(
    {
      lookBefore: () => fetchOpenBudget(budgetId),
      send: async ({ points }: Given, before) => {
        const { message } = await send(points);
        tellBalances(budgetId, after(before, points));
        return { message };
      },
      lookAfter: async ({ points }, before) => {
        let now = await fetchOpenBudget(budgetId);
        // The two ends are asked for one after the other: the points may have gone in between.
        if (!equals(endsOf(now), endsOf(before))) now = await fetchOpenBudget(budgetId);
        present = text('balance', formatBalance(from(now)), pointsName);
        const arriving = to(before);
        const expected = [
          rounded(from(before) - points),
          arriving === undefined ? undefined : rounded(arriving + points),
        ];
        const hasMoved = equals(endsOf(now), expected);
        return hasMoved ? arrived() : undefined;
      },
      hint: () => present,
      done: ({ message }) => {
        onMoved();
        appNavigator().showSuccessSnackBar(message);
      },
    },
    {
      name: `${name} ${budgetId}`,
      onStart: () => isMoving.set(true),
      // A refusal often means that there is less by now than the page says.
      onError: (failure) => {
        if (failure instanceof OutcomeUnknown || failure instanceof Refusal) pointsMoved();
      },
      onComplete: () => isMoving.set(false),
    },
  );
  const begin = async (points: number) => {
    if (!isMoving.value) await start({ points, page });
  };
  const isHeld = useObservable(isMoving, (isOn) => isOn) && !isSending;
  return [begin, { isSending, isHeld }] as const;
}

/** Shares may have parts of a point, whose sums don't quite meet: 100.1 less 100 is not 0.1. */
const rounded = (balance: number) => Math.round(balance * 100) / 100;

/** The service says so too, if it can be asked: an old balance would have the points sent again. */
function tellBalances(budgetId: string, news: Partial<OpenBudget>): void {
  budgetUpdates.change(budgetId, news);
  const { general } = news;
  if (general) budgetUpdates.change(String(general.budgetId), { balance: general.balance });
}
