/*
 * Loads a budget and shows it in the form. Until there is a value, a frame with the same title
 * shows the state of the query. After that, `EditForm` decides by ownership: the owner can save,
 * someone else with unsaved input sees a form that can't be saved, and without such input they see
 * that they have no access.
 */
import type { ReactNode } from 'react';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import type { BudgetDomain } from '#/models/budgets/records';
import type { CloseFunction, PageProps } from '#/navigation/pages/pageTable';
import { showMessageAndClose } from '#/navigation/showMessageAndClose';
import { useLeaveGuard } from '#/navigation/useLeaveGuard';
import { useEditForm } from '#/views/form/useEditForm';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { QueryView } from '#/views/query/QueryView';
import { NoPageAccessView } from '#/views/small/NoPageAccessView';
import { BudgetFormPage } from './BudgetFormPage';
import { toFormValues } from './budgetForm';
import { budgetEdit, fetchBudget } from './submissions';

export function EditBudgetPage({ budgetId, close }: PageProps<'editBudgetPage'>) {
  const query = useQuery(fetchBudget, budgetId);
  // The value is checked before any other state of the query, so a reload that keeps the value
  // doesn't replace the form and its input. `EditForm` is a component of its own because its hooks
  // need the loaded budget.
  if (query.value) return <EditForm id={budgetId} budget={query.value} close={close} />;
  return (
    <EditFrame>
      <QueryView query={query}>{() => null}</QueryView>
    </EditFrame>
  );
}

const EditFrame = ({ children }: { readonly children: ReactNode }) => (
  <AppScaffold topBar={<CommonAppBar title={text('edit_budget')} hasCloseIcon />}>
    {children}
  </AppScaffold>
);

interface EditFormProps {
  readonly id: string;
  readonly budget: BudgetDomain;
  readonly close: CloseFunction<true>;
}

/**
 * If the user doesn't own the budget any more, unsaved input stays readable, so that they can copy
 * it.
 */
function EditForm({ id, budget, close }: EditFormProps) {
  // `close(true)` gives the opener a result after a save.
  const form = useEditForm(budgetEdit, id, toFormValues(budget), {
    onSuccess: showMessageAndClose(() => close(true)),
  });
  const { control, handleSubmit, formState, save, isSaving, isUnsaved } = form;
  useLeaveGuard(isUnsaved);
  const isOwner = budget.editable === 1;
  // This early return must stay below the hooks, which React has to call in the same order on
  // every render.
  if (!isOwner && !formState.isDirty) {
    return (
      <EditFrame>
        <NoPageAccessView />
      </EditFrame>
    );
  }
  return (
    <BudgetFormPage
      title={text('edit_budget')}
      budgetName={budget.name}
      control={control}
      isAllowed={isOwner}
      showsDraft={form.showsDraft}
      isSaving={isSaving}
      onSave={handleSubmit(save)}
    />
  );
}
