import { Updates } from '#/core/state/updates';
import type { BudgetDomain } from './records';

/** What is learnt of budgets. Where points went in or out, only the service knows what is left. */
export const budgetUpdates = new Updates<BudgetDomain, 'budgetId'>('budgetId');
