import { certain } from '#/core/operations/certain';
import { run } from '#/core/operations/run';
import { useChange } from '#/core/state/useChange';
import { arrived } from '#/messages/arrived';
import { text } from '#/messages/text';
import type { OpenBudget } from '#/models/budgets/openBudget';
import { getBudgetCoOwners } from '#/models/budgets/operations';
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
  const { employeeUserId: userId } = entityUser;
  const [start] = useChange(
    {
      send: () => run(removeCoOwner, { budgetId, entityId, userId, balance }),
      lookAfter: async () => {
        const shares = await run(certain(getBudgetCoOwners), budgetId);
        if (shareIn({ shares }, entityId)) return undefined;
        pointsMoved();
        return arrived();
      },
      done: ({ message }) => {
        onRemoved();
        appNavigator().showSuccessSnackBar(message);
      },
    },
    { showLoading: true },
  );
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
