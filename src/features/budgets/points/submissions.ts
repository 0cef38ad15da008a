import { run } from '#/core/operations/run';
import { submission } from '#/core/outbox/submission';
import { text } from '#/messages/text';
import { addPoints, addPointsFromGeneralBudget, sharePoints } from '#/models/points/operations';
import { formatBalance } from '#/views/format/points';
import { pointsName } from '#/views/format/usePointsName';
import { findCoOwner } from '../coOwner/findCoOwner';
import { balanceHint } from './balanceHint';

// Payments can't be verified, because other users change the same balances. After a lost response,
// the user sees the payment and the balance, and decides whether to send it again.

interface Payment {
  readonly budgetId: string;
  readonly budget: string;
  readonly points: number;
}

interface PersonalPayment extends Payment {
  readonly entityId: string;
  readonly userId: string;
  readonly person: string;
  /** The id of the user's general budget. Only set when the share of a co-owner changes. */
  readonly payerId?: string;
}

/** Gives points from a budget to a colleague. */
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

/** Moves points from the user's general budget to a special one. */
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
