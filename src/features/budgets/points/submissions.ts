import { run } from '#/core/operations/run';
import { submission } from '#/core/outbox/submission';
import { text } from '#/messages/text';
import { addPoints, addPointsFromGeneralBudget, sharePoints } from '#/models/points/operations';
import { formatBalance } from '#/views/format/points';
import { pointsName } from '#/views/format/usePointsName';
import { findCoOwner } from '../coOwner/findCoOwner';
import { balanceHint } from './balanceHint';

/*
 * Nothing proves that a payment was made: others move the same balances. Should its answer get lost, the
 * user decides, and reads for whom it was and what is left.
 */

interface Payment {
  readonly budgetId: string;
  readonly budget: string;
  readonly points: number;
}

interface PersonalPayment extends Payment {
  readonly entityId: string;
  readonly userId: string;
  readonly person: string;
  /** The user's everyday points, which are named where a co-owner's part changes. */
  readonly payerId?: string;
}

/** A colleague gets points of a budget, whichever page they are given on. */
export const pointsTransfer = submission({
  kind: 'points for a colleague',
  dedupeKey: ({ entityId, budgetId }) => `${entityId} from ${budgetId}`,
  name: ({ points, person, budget }) =>
    text('points_for', ...formattedPoints(points), person, budget),
  send: ({ payerId, ...payment }: PersonalPayment) =>
    payerId === undefined ? run(sharePoints, payment) : movePoints(payment, payerId),
  hint: ({ budgetId }) => balanceHint(budgetId),
});

export const pointsWithdrawal = submission({
  kind: 'points back from a colleague',
  dedupeKey: ({ entityId, budgetId }) => `${entityId} to ${budgetId}`,
  name: ({ points, person, budget }) =>
    text('points_back_from', ...formattedPoints(points), person, budget),
  send: ({ payerId = '', points, ...payment }: PersonalPayment) =>
    movePoints({ ...payment, points: -points }, payerId),
  hint: ({ budgetId, entityId }) =>
    balanceHint(budgetId, (budget) => findCoOwner(budget, entityId)?.balance ?? 0),
});

/** The user's everyday points become those of a special budget. */
export const budgetTopUp = submission({
  kind: 'points for a budget',
  dedupeKey: ({ budgetId }) => budgetId,
  name: ({ points, budget }) => text('points_into', ...formattedPoints(points), budget),
  send: ({ budgetId, fromBudgetId, points }: Payment & { readonly fromBudgetId: string }) =>
    run(addPointsFromGeneralBudget, { budgetId: Number(budgetId), fromBudgetId, points }),
  hint: ({ budgetId }) => balanceHint(budgetId, ({ general }) => general.balance),
});

const movePoints = ({ budgetId, ...payment }: PersonalPayment, fromBudgetId: string) =>
  run(addPoints, { ...payment, budgetId: Number(budgetId), fromBudgetId });

const formattedPoints = (points: number) => [formatBalance(points), pointsName()] as const;
