import { useChange } from '#/core/changes/useChange';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { tellAndClose } from '#/navigation/tellAndClose';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { useDraftForm } from '#/views/form/useDraftForm';
import { BudgetFormPage } from './BudgetFormPage';
import { emptyForm } from './budgetForm';
import { budgetCreation, fetchOwnBudgets } from './changes';
import { goOnEditing } from './goOnEditing';

/** A new budget for something special. */
export function CreateBudgetPage({ close }: PageProps<'createBudgetPage'>) {
  const { control, handleSubmit, formState, draft } = useDraftForm('a new budget', emptyForm);
  // The new budget is the one that isn't among these. Whoever saves it needn't wait for them.
  const others = useQuery(fetchOwnBudgets, undefined);
  const [create, isCreating] = useChange(budgetCreation, {
    draft,
    before: () => others.value?.map(({ budgetId }) => budgetId),
    done: tellAndClose(close),
    continueEditing(result, before, after) {
      tellAndClose(close)(result);
      if (result.budgetId) goOnEditing(result.budgetId, { before, after });
    },
  });
  useLeaveQuestion(formState.isDirty && !isCreating);
  return (
    <BudgetFormPage
      title={text('create_new_budget')}
      control={control}
      isSaving={isCreating}
      onSave={handleSubmit(create)}
    />
  );
}
