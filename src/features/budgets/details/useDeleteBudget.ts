import { useChange } from '#/core/changes/useChange';
import { text } from '#/messages/text';
import type { OpenBudget } from '#/models/budgets/openBudget';
import { confirm, LOSS_COLOR } from '#/navigation/confirm';
import type { Close } from '#/navigation/pages/pageTable';
import { tellAndClose } from '#/navigation/tellAndClose';
import { budgetDeletion } from './changes';

/** Asks first; then the budget is gone, and with it the page that shows it. */
export function useDeleteBudget(close: Close): (budget: OpenBudget) => Promise<void> {
  const [remove] = useChange(budgetDeletion, {
    showLoading: true,
    done: tellAndClose(close),
  });
  return async ({ budgetId, name }) => {
    const isSure = await confirm({
      title: text('areYouSure'),
      message: text('delete_budget_alert_msg'),
      mainButtonTitle: text('yes_delete'),
      mainButtonColor: LOSS_COLOR,
    });
    if (isSure) await remove({ budgetId: String(budgetId), budget: name });
  };
}
