import { run } from '#/core/operations/run';
import { submission } from '#/core/outbox/submission';
import { successMessage } from '#/messages/successMessage';
import { text } from '#/messages/text';
import { fetchBudgetWithDetails } from '#/models/budgets/openBudget';
import { deleteBudget, publishBudgetRemoval } from '#/models/budgets/operations';

interface BudgetDeletion {
  readonly budgetId: string;
  readonly budget: string;
}

export const budgetDeletion = submission({
  kind: 'deletion of a budget',
  dedupeKey: ({ budgetId }) => budgetId,
  name: ({ budget }) => `${text('delete_budget')}: ${budget}`,
  send: ({ budgetId }: BudgetDeletion) => run(deleteBudget, budgetId),
  verify: async ({ budgetId }) => {
    if ((await fetchBudgetWithDetails(budgetId)).budgetId !== 0) return undefined;
    publishBudgetRemoval(budgetId);
    return successMessage();
  },
  isIdempotent: true,
});
