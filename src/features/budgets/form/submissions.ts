/*
 * Connects the budget form to the backend: `budgetCreation` sends a new budget, and `budgetEdit`
 * loads and saves an existing one. Both convert the form values on the way. If the outcome of a
 * creation is unknown, `verify` searches the user's budgets instead of sending again.
 */
import { RejectedException } from '#/core/failures/rejectedException';
import { requireContent } from '#/core/operations/requireContent';
import { run } from '#/core/operations/run';
import { editSubmission } from '#/core/outbox/recordEdits';
import { submission } from '#/core/outbox/submission';
import { equals } from '#/core/records/equality';
import { successMessage } from '#/messages/successMessage';
import { text } from '#/messages/text';
import { budgetUpdates } from '#/models/budgets/budgetUpdates';
import { findBudget } from '#/models/budgets/openBudget';
import { createBudget, getSpecificBudget, updateBudget } from '#/models/budgets/operations';
import type { BudgetDomain } from '#/models/budgets/records';
import {
  type BudgetFormValues,
  toBudgetForm,
  toComparableValues,
  toFormValues,
} from './budgetForm';

const getBudgetName = ({ name }: BudgetFormValues) => name;

export const budgetCreation = submission({
  kind: 'new budget',
  dedupeKey: getBudgetName,
  name: getBudgetName,
  prepare: async (): Promise<readonly number[] | undefined> =>
    (await fetchOwnBudgets()).map(({ budgetId }) => budgetId),
  send: async (entries: BudgetFormValues) => {
    const { message, budgetId } = await run(createBudget, toBudgetForm(entries));
    return { message, budgetId };
  },
  // Finds the new budget by its name and an unknown id. With the previous ids 1 and 2, and
  // "Launch" as the name of budgets 1 and 3, the result is 3. `undefined` says that nothing could
  // be confirmed.
  verify: async (entries, previousIds) => {
    if (!previousIds) return undefined;
    const isMatch = ({ budgetId, name }: BudgetDomain) =>
      name === entries.name && !previousIds.includes(budgetId);
    const budget = (await fetchOwnBudgets()).find(isMatch);
    if (!budget) return undefined;
    // Lists that depend on `budgetUpdates` can now load the budget that was found.
    budgetUpdates.reload();
    return { ...successMessage(), budgetId: budget.budgetId };
  },
});

export async function fetchOwnBudgets(): Promise<readonly BudgetDomain[]> {
  const budgets: BudgetDomain[] = [];
  await findBudget((budget) => {
    budgets.push(budget);
    return false;
  });
  return budgets;
}

/**
 * Throws if the response is empty. Otherwise, saving the form would overwrite the budget with empty
 * fields.
 */
export const fetchBudget = requireContent(getSpecificBudget);

export const budgetEdit = editSubmission({
  kind: 'budget',
  name: getBudgetName,
  fetch: async (budgetId) => {
    const budget = await run(fetchBudget, budgetId);
    if (budget.budgetId === 0) throw new RejectedException(text('no_data'));
    return toFormValues(budget);
  },
  // The id is text in routes and drafts, but a number in the update.
  save: async (budgetId, entries) => {
    const budget = { ...toBudgetForm(entries), budgetId: Number(budgetId) };
    return (await run(updateBudget, budget)).message;
  },
  message: () => text('budget_edit_success_msg'),
  entryIds: { awards: ({ awardId }) => awardId },
  // Spaces around the texts don't count as a change, so "Launch " equals "Launch". Without
  // validity, both sides have `false` in place of the dates, so leftover dates don't count either.
  isSameContent: (a, b) => equals(toComparableValues(a), toComparableValues(b)),
});
