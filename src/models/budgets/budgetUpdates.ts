import { UpdateChannel } from '#/core/updates/updateChannel';
import type { BudgetDomain, RequestedByYouModel, ShareBudgetCoOwnerDomain } from './records';

/** The fields of a budget. Only the pages of a single budget load `general` and `shares`. */
type Budget = BudgetDomain & {
  readonly general: BudgetDomain;
  readonly shares: readonly ShareBudgetCoOwnerDomain[];
};

/**
 * Updates of budgets. Use `reload` after a transfer of points, since only the backend knows the new balance.
 */
export const budgetUpdates = new UpdateChannel<Budget, 'budgetId'>('budgetId');

/**
 * Updates of the requests for points that the user has received. `remove` deletes a request that was approved
 * or declined.
 */
export const budgetRequestUpdates = new UpdateChannel<RequestedByYouModel, 'budgetRequestId'>(
  'budgetRequestId',
);
