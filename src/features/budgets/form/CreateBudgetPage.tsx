import { useSubmission } from '#/core/outbox/useSubmission';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { showMessageAndClose } from '#/navigation/showMessageAndClose';
import { useLeaveGuard } from '#/navigation/useLeaveGuard';
import { useDraftForm } from '#/views/form/useDraftForm';
import { BudgetFormPage } from './BudgetFormPage';
import { emptyFormValues } from './budgetForm';
import { openBudgetEditor } from './openBudgetEditor';
import { budgetCreation, fetchOwnBudgets } from './submissions';

/** A new budget for something special. */
export function CreateBudgetPage({ close }: PageProps<'createBudgetPage'>) {
  const { control, handleSubmit, formState, draft } = useDraftForm('a new budget', emptyFormValues);
  // The new budget is the one that isn't among these. Whoever saves it needn't wait for them.
  const others = useQuery(fetchOwnBudgets, undefined);
  const [create, isCreating] = useSubmission(budgetCreation, {
    draft,
    before: () => others.value?.map(({ budgetId }) => budgetId),
    onSuccess: showMessageAndClose(close),
    continueEditing(result, before, after) {
      showMessageAndClose(close)(result);
      if (result.budgetId) openBudgetEditor(result.budgetId, { before, after });
    },
  });
  useLeaveGuard(formState.isDirty && !isCreating);
  return (
    <BudgetFormPage
      title={text('create_new_budget')}
      control={control}
      isSaving={isCreating}
      onSave={handleSubmit(create)}
    />
  );
}
