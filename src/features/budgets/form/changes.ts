/*
 * Describes how a budget is created and how an existing one is loaded and saved. Creating has a
 * fallback for an unknown outcome: `prepare` notes the ids of the user's budgets, and `verify`
 * later looks for a budget that isn't among them. Editing converts a budget to entries in `fetch`
 * and back in `save`.
 */
import { change } from '#/core/changes/change';
import { editing } from '#/core/changes/edits';
import { Refusal } from '#/core/failures/refusal';
import { certain } from '#/core/operations/certain';
import { run } from '#/core/operations/run';
import { arrived } from '#/messages/arrived';
import { text } from '#/messages/text';
import { budgetUpdates } from '#/models/budgets/budgetUpdates';
import { findBudget } from '#/models/budgets/openBudget';
import { createBudget, getSpecificBudget, updateBudget } from '#/models/budgets/operations';
import type { BudgetDomain } from '#/models/budgets/records';
import { type BudgetEntries, entriesOf, formOf } from './budgetForm';

const nameOf = ({ name }: BudgetEntries) => name;

export const budgetCreation = change({
  kind: 'new budget',
  thing: nameOf,
  isNamed: true,
  name: nameOf,
  // These ids must be from before the sending. Later ones would include the new budget, and
  // `verify` would miss it.
  prepare: async (): Promise<readonly number[] | undefined> =>
    (await fetchOwnBudgets()).map(({ budgetId }) => budgetId),
  send: async (entries: BudgetEntries) => {
    const { message, budgetId } = await run(createBudget, formOf(entries));
    return { message, budgetId };
  },
  verify: async (entries, before) => {
    // Without the earlier ids, an older budget of the same name could pass for the new one. An
    // empty list goes on, since it is truthy.
    if (!before) return undefined;
    const isIt = ({ budgetId, name }: BudgetDomain) =>
      name === entries.name && !before.includes(budgetId);
    const found = (await fetchOwnBudgets()).find(isIt);
    if (!found) return undefined;
    budgetUpdates.reload();
    return { ...arrived(), budgetId: found.budgetId };
  },
});

export async function fetchOwnBudgets(): Promise<readonly BudgetDomain[]> {
  const budgets: BudgetDomain[] = [];
  // Returning false means that no budget is the one sought, so the search serves as a loop over
  // them.
  await findBudget((budget) => {
    budgets.push(budget);
    return false;
  });
  return budgets;
}

/** An empty reply must fail here: it would be saved over the budget. */
export const fetchBudget = certain(getSpecificBudget);

export const budgetEdit = editing({
  kind: 'budget',
  name: nameOf,
  fetch: async (budgetId) => {
    const budget = await run(fetchBudget, budgetId);
    // An id of 0 counts as no budget, so its blank fields never become entries.
    if (budget.budgetId === 0) throw new Refusal(text('no_data'));
    return entriesOf(budget);
  },
  save: async (budgetId, entries) => {
    const budget = { ...formOf(entries), budgetId: Number(budgetId) };
    return (await run(updateBudget, budget)).message;
  },
  message: () => text('budget_edit_success_msg'),
  ids: { awards: ({ awardId }) => awardId },
});
