import { change } from '#/core/changes/change';
import { run } from '#/core/operations/run';
import { arrived } from '#/messages/arrived';
import { text } from '#/messages/text';
import { fetchOpenBudget } from '#/models/budgets/openBudget';
import { budgetIsGone, deleteBudget } from '#/models/budgets/operations';

interface Deletion {
  readonly budgetId: string;
  readonly budget: string;
}

export const budgetDeletion = change({
  kind: 'deletion of a budget',
  thing: ({ budgetId }) => budgetId,
  name: ({ budget }) => `${text('delete_budget')}: ${budget}`,
  send: ({ budgetId }: Deletion) => run(deleteBudget, budgetId),
  verify: async ({ budgetId }) => {
    if ((await fetchOpenBudget(budgetId)).budgetId !== 0) return undefined;
    budgetIsGone(budgetId);
    return arrived();
  },
  isSameTwice: true,
});
