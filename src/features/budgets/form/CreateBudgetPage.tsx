import { run } from '#/core/operations/run';
import { text } from '#/messages/text';
import { findBudget } from '#/models/budgets/openBudget';
import { type BudgetForm, createBudget } from '#/models/budgets/operations';
import type { PageProps } from '#/navigation/pages/pageTable';
import { BudgetFormPage } from './BudgetFormPage';
import { emptyForm } from './budgetForm';

/** A new budget for something special. */
export const CreateBudgetPage = ({ close }: PageProps<'createBudgetPage'>) => (
  <BudgetFormPage
    title={text('create_new_budget')}
    place="a new budget"
    known={emptyForm}
    save={(form) => run(createBudget, form)}
    idsOf={idsOf}
    onSaved={close}
  />
);

async function idsOf({ name }: BudgetForm): Promise<readonly number[]> {
  const ids: number[] = [];
  await findBudget((budget) => {
    if (budget.name === name) ids.push(budget.budgetId);
    return false;
  });
  return ids;
}
