import type { OpenBudget } from '#/models/budgets/openBudget';

/** Company budgets can have several administrators. */
const isOwnedByCompany = ({ isCompanyBudget }: OpenBudget) => isCompanyBudget === 2;

/** Whether the user can edit the co-owners of the budget. */
export const canManage = (budget: OpenBudget): boolean =>
  budget.editable === 1 &&
  (!budget.isGeneralBudget || (isOwnedByCompany(budget) && budget.isAdmin));

/**
 * Returns the action that brings points into the budget: adding own points, or requesting points
 * from the owner.
 */
export function incomingPointsAction(budget: OpenBudget) {
  const { isGeneralBudget, isAdmin, editable, isAutomatedBudget } = budget;
  const mayAdd = isGeneralBudget
    ? isAdmin
    : editable === 1 || (isOwnedByCompany(budget) && budget.isAdmin);
  const label = mayAdd ? 'add_coins' : 'request_coins';
  if (isAutomatedBudget === 1) return { label, action: 'showAutomatedBudget' } as const;
  if (isGeneralBudget)
    return { label, action: mayAdd ? 'showWebsiteOnly' : 'sharePoints' } as const;
  return { label, action: mayAdd ? 'addPoints' : 'requestPoints' } as const;
}

export const canAddPoints = (budget: OpenBudget): boolean =>
  incomingPointsAction(budget).action === 'addPoints';

/** Whether the user can request points from the owner. Owners can't. */
export const canRequestPoints = (budget: OpenBudget): boolean =>
  incomingPointsAction(budget).action === 'requestPoints';

/** Returns the action that takes points out of the budget. */
export function outgoingPointsAction(budget: OpenBudget) {
  const isForCompany = isOwnedByCompany(budget) && budget.isAdmin && !budget.isGeneralBudget;
  const label = isForCompany && budget.editable !== 1 ? 'share_points' : 'share_coins';
  const isEmpty = !budget.isGeneralBudget && canManage(budget) && budget.balance < 1;
  return { label, action: isEmpty ? 'showEmptyBudget' : 'sharePoints' } as const;
}
