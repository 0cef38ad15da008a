import { certain } from '#/core/operations/certain';
import { run } from '#/core/operations/run';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { getSpecificBudget, updateBudget } from '#/models/budgets/operations';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { QueryView } from '#/views/query/QueryView';
import { NoPageAccessView } from '#/views/small/NoPageAccessView';
import { BudgetFormPage } from './BudgetFormPage';
import { entriesOf } from './budgetForm';

/** An empty reply must fail here: it would be saved over the budget. */
const fetchBudget = certain(getSpecificBudget);

/** Changes what a budget is for. Only its owner can. */
export function EditBudgetPage({ budgetId, close }: PageProps<'editBudgetPage'>) {
  const query = useQuery(fetchBudget, budgetId);
  const title = text('edit_budget');
  const budget = query.value;
  if (budget?.editable === 1) {
    return (
      <BudgetFormPage
        title={title}
        place={`budget ${budgetId}`}
        budgetName={budget.name}
        known={entriesOf(budget)}
        findCurrent={async () => {
          const current = await run(fetchBudget, budgetId);
          return current.budgetId ? entriesOf(current) : undefined;
        }}
        save={(form) => run(updateBudget, { ...form, budgetId: budget.budgetId })}
        onSaved={() => close(true)}
      />
    );
  }
  return (
    <AppScaffold topBar={<CommonAppBar title={title} isClosing />}>
      <QueryView query={query}>{() => <NoPageAccessView />}</QueryView>
    </AppScaffold>
  );
}
