import { UpdateChannel } from '#/core/updates/updateChannel';
import { budgetUpdates } from '#/models/budgets/budgetUpdates';

/** Published when the user's points may have changed. All views that show them refetch them. */
export const pointUpdates = new UpdateChannel<object>();

/** Refetches all balances after a transfer of points. */
export function publishTransfer(): void {
  budgetUpdates.reload();
  pointUpdates.reload();
}

/**
 * Updates the balances of a budget and of a co-owner's share immediately after a transfer. They are also
 * refetched, because there may have been other transfers.
 */
export function publishSpentPoints(
  budgetId: number | string,
  points: number,
  entityId?: string,
): void {
  budgetUpdates.change(String(budgetId), ({ balance, shares }) => ({
    balance: addPoints(balance, -points),
    // Budgets in the list have no `shares`.
    shares: shares?.map((share) =>
      share.entityId === entityId
        ? share.copyWith({ balance: addPoints(share.balance, points) })
        : share,
    ),
  }));
}

/** Rounds the sum to two decimals. Otherwise, `100.1 - 100` wouldn't be `0.1`. */
const addPoints = (balance: number, points: number) => Math.round((balance + points) * 100) / 100;
