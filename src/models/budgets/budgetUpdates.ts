import { UpdateChannel } from '#/core/updates/updateChannel';
import type { BudgetDomain, RequestedByYouModel, ShareBudgetCoOwnerDomain } from './records';

/** Only the pages of one budget know who has a part of it. */
type Budget = BudgetDomain & { readonly shares: readonly ShareBudgetCoOwnerDomain[] };

/** What is learnt of budgets. Where points went in or out, only the service knows what is left. */
export const budgetUpdates = new UpdateChannel<Budget, 'budgetId'>('budgetId');

/** Who asks the user for points: a request that was answered is gone. */
export const budgetRequestUpdates = new UpdateChannel<RequestedByYouModel, 'budgetRequestId'>(
  'budgetRequestId',
);
