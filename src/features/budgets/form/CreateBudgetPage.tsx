import { run } from '#/core/operations/run';
import { text } from '#/messages/text';
import { budgetUpdates } from '#/models/budgets/budgetUpdates';
import { findBudget } from '#/models/budgets/openBudget';
import { createBudget } from '#/models/budgets/operations';
import { appNavigator } from '#/navigation/appNavigator';
import type { PageProps } from '#/navigation/pages/pageTable';
import { BudgetFormPage } from './BudgetFormPage';
import { type BudgetEntries, emptyForm, formOf } from './budgetForm';

/** A new budget for something special. */
export const CreateBudgetPage = ({ close }: PageProps<'createBudgetPage'>) => (
  <BudgetFormPage
    title={text('create_new_budget')}
    place="a new budget"
    known={emptyForm}
    save={(entries) => run(createBudget, formOf(entries))}
    isSaved={isThere}
    onSaved={close}
  />
);

/** Nobody describes two budgets in the same words. */
async function isThere({ name, description }: BudgetEntries): Promise<boolean> {
  const { listed } = await findBudget(
    (budget) => budget.name === name && budget.description === description,
  );
  if (!listed) return false;
  budgetUpdates.reload();
  appNavigator().showToast(text('budget_create_success_msg'));
  return true;
}
