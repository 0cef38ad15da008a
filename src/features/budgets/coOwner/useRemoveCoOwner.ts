import { useSubmission } from '#/core/outbox/useSubmission';
import { text } from '#/messages/text';
import type { OpenBudget } from '#/models/budgets/openBudget';
import type { ShareBudgetCoOwnerDomain } from '#/models/budgets/records';
import { confirm } from '#/navigation/confirm';
import type { CloseFunction } from '#/navigation/pages/pageTable';
import { showMessageAndClose } from '#/navigation/showMessageAndClose';
import { coOwnerFirstName } from './findCoOwner';
import { coOwnerRemoval } from './submissions';

/** Removes a co-owner after a confirmation. The backend returns their points to the budget. */
export function useRemoveCoOwner(
  close: CloseFunction<true>,
): (share: ShareBudgetCoOwnerDomain, budget: OpenBudget) => Promise<void> {
  const [remove] = useSubmission(coOwnerRemoval, {
    onSuccess: showMessageAndClose(() => close(true), 'showSuccessSnackBar'),
    showLoading: true,
  });
  return async (share, { budgetId, name: budget }) => {
    const person = coOwnerFirstName(share);
    const isSure = await confirm({
      title: text('are_you_want_remove_coowner'),
      message: text('removing_coowner_available_budget'),
      mainButtonTitle: text('yes_remove_name', person),
      inSheet: true,
    });
    const { entityId, entityUser } = share;
    const userId = entityUser.employeeUserId;
    if (isSure) await remove({ budgetId, budget, entityId, userId, person });
  };
}
