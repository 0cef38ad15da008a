import { Updates } from '#/core/state/updates';
import type { BudgetDomain, RequestedByYouModel } from './records';

/** What is learnt of budgets. Where points went in or out, only the service knows what is left. */
export const budgetUpdates = new Updates<BudgetDomain, 'budgetId'>('budgetId');

/** Who asks the user for points: a request that was answered is gone. */
export const budgetRequestUpdates = new Updates<RequestedByYouModel, 'budgetRequestId'>(
  'budgetRequestId',
);
