import { run } from '#/core/operations/run';
import { useWork } from '#/core/state/useWork';
import { text } from '#/messages/text';
import { fetchOpenBudget, type OpenBudget } from '#/models/budgets/openBudget';
import type { ShareBudgetCoOwnerDomain } from '#/models/budgets/records';
import { removeCoOwner } from '#/models/points/operations';
import { pointsMoved } from '#/models/points/pointUpdates';
import { appNavigator } from '#/navigation/appNavigator';
import { confirm } from '#/navigation/confirm';
import { firstNameOf, shareIn } from './share';

/** Asks first; then all that the co-owner has left returns to the budget. */
export function useRemoveCoOwner(
  { budgetId }: OpenBudget,
  share: ShareBudgetCoOwnerDomain,
  onRemoved: () => void,
): () => Promise<void> {
  const { entityId, balance, entityUser } = share;
  const remove = async () => {
    const { employeeUserId: userId } = entityUser;
    const { message } = await run(removeCoOwner, { budgetId, entityId, userId, balance });
    onRemoved();
    appNavigator().showSuccessSnackBar(message);
  };
  const findOut = async () => {
    if (shareIn(await fetchOpenBudget(String(budgetId)), entityId)) return false;
    pointsMoved();
    onRemoved();
    return true;
  };
  const [start] = useWork(remove, { findOut, showLoading: true });
  return async () => {
    const isSure = await confirm({
      title: text('are_you_want_remove_coowner'),
      message: text('removing_coowner_available_budget'),
      mainButtonTitle: text('yes_remove_name', firstNameOf(share)),
      secondButtonTitle: text('cancel'),
      inSheet: true,
    });
    if (isSure) await start();
  };
}
