import { UpdateChannel } from '#/core/updates/updateChannel';
import { budgetUpdates } from '#/models/budgets/budgetUpdates';

/** The user's points may have changed: every place that shows them asks again. */
export const pointUpdates = new UpdateChannel<object>();

/** Points went from one budget to another, or to a colleague. */
export function publishTransfer(): void {
  budgetUpdates.reload();
  pointUpdates.reload();
}

/**
 * So many left a budget, and came to a colleague's part of it. That shows at once; the service, which is
 * asked as well, may know of others that have moved.
 */
export function publishSpentPoints(
  budgetId: number | string,
  points: number,
  entityId?: string,
): void {
  budgetUpdates.change(String(budgetId), ({ balance, shares }) => ({
    balance: addPoints(balance, -points),
    // A budget in the list doesn't know them.
    shares: shares?.map((share) =>
      share.entityId === entityId
        ? share.copyWith({ balance: addPoints(share.balance, points) })
        : share,
    ),
  }));
}

/** Balances may have parts of a point, whose sums don't quite meet: 100.1 less 100 is not 0.1. */
const addPoints = (balance: number, points: number) => Math.round((balance + points) * 100) / 100;
