import { useSubmission } from '#/core/outbox/useSubmission';
import { text } from '#/messages/text';
import type { OpenBudget } from '#/models/budgets/openBudget';
import { confirm, DESTRUCTIVE_COLOR } from '#/navigation/confirm';
import type { CloseFunction } from '#/navigation/pages/pageTable';
import { showMessageAndClose } from '#/navigation/showMessageAndClose';
import { budgetDeletion } from './submissions';

/** Deletes a budget after a confirmation, and closes its page. */
export function useDeleteBudget(close: CloseFunction): (budget: OpenBudget) => Promise<void> {
  const [remove] = useSubmission(budgetDeletion, {
    showLoading: true,
    onSuccess: showMessageAndClose(close),
  });
  return async ({ budgetId, name }) => {
    const isSure = await confirm({
      title: text('areYouSure'),
      message: text('delete_budget_alert_msg'),
      mainButtonTitle: text('yes_delete'),
      mainButtonColor: DESTRUCTIVE_COLOR,
    });
    if (isSure) await remove({ budgetId: String(budgetId), budget: name });
  };
}
