import { run } from '#/core/operations/run';
import { useChange } from '#/core/state/useChange';
import { arrived } from '#/messages/arrived';
import { text } from '#/messages/text';
import { fetchOpenBudget } from '#/models/budgets/openBudget';
import { budgetIsGone, deleteBudget } from '#/models/budgets/operations';
import { appNavigator } from '#/navigation/appNavigator';
import { confirm, LOSS_COLOR } from '#/navigation/confirm';
import type { Close } from '#/navigation/pages/pageTable';

/** Asks first; then the budget is gone, and with it the page that shows it. */
export function useDeleteBudget(budgetId: string, close: Close): () => Promise<void> {
  const [start] = useChange(
    {
      send: () => run(deleteBudget, budgetId),
      lookAfter: async () => {
        if ((await fetchOpenBudget(budgetId)).budgetId !== 0) return undefined;
        budgetIsGone(budgetId);
        return arrived();
      },
      isSameTwice: true,
      done: ({ message }) => {
        close();
        appNavigator().showToast(message);
      },
    },
    { showLoading: true },
  );
  return async () => {
    const isSure = await confirm({
      title: text('areYouSure'),
      message: text('delete_budget_alert_msg'),
      mainButtonTitle: text('yes_delete'),
      mainButtonColor: LOSS_COLOR,
      secondButtonTitle: text('cancel'),
    });
    if (isSure) await start();
  };
}
