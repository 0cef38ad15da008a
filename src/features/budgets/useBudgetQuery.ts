/*
 * Queries a budget with its details by id, starting from initialData if given, and ties the result
 * to budgetUpdates.
 */
import { type Query, useQuery } from '#/core/state/useQuery';
import { budgetUpdates } from '#/models/budgets/budgetUpdates';
import { fetchBudgetWithDetails, type OpenBudget } from '#/models/budgets/openBudget';

export function useBudgetQuery(budgetId: string, initialData?: OpenBudget): Query<OpenBudget> {
  return useQuery(fetchBudgetWithDetails, budgetId, { updatedBy: budgetUpdates, initialData });
}
