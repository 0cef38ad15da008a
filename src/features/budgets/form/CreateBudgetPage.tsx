/*
 * Collects the input for a new budget and sends it with `budgetCreation`. The draft of the form
 * goes to the submission as well, and the page closes with a message on success.
 */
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

export function CreateBudgetPage({ close }: PageProps<'createBudgetPage'>) {
  const { control, handleSubmit, formState, draft } = useDraftForm('a new budget', emptyFormValues);
  // The existing budgets identify the new one after a lost response. Saving doesn't wait for them.
  const existingBudgets = useQuery(fetchOwnBudgets, undefined);
  const [create, isCreating] = useSubmission(budgetCreation, {
    draft,
    // `undefined` means that the ids aren't known yet. That differs from `[]`, which says that
    // there were no budgets.
    before: () => existingBudgets.value?.map(({ budgetId }) => budgetId),
    onSuccess: showMessageAndClose(close),
    // The budget exists by now, so further changes go to its edit page. Without an id, there is
    // just the message.
    continueEditing(result, before, after) {
      showMessageAndClose(close)(result);
      if (result.budgetId) openBudgetEditor(result.budgetId, { before, after });
    },
  });
  // The input can still count as changed while it is being sent, so the guard is off during that
  // time.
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
