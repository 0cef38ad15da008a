import { type Query, useQuery } from '#/core/state/useQuery';
import { budgetUpdates } from '#/models/budgets/budgetUpdates';
import { fetchOpenBudget, type OpenBudget } from '#/models/budgets/openBudget';

/** The budget that a page is about, as it is at every moment. */
export function useOpenBudget(budgetId: string, known?: OpenBudget): Query<OpenBudget> {
  return useQuery(fetchOpenBudget, budgetId, { follows: budgetUpdates, known });
}
