import type { OpenBudget } from '#/models/budgets/openBudget';

/** A company has budgets of its own, which several people look after. */
const isOwnedByCompany = ({ isCompanyBudget }: OpenBudget) => isCompanyBudget === 2;

/** Whether the user decides who shares the budget. */
export const canManage = (budget: OpenBudget): boolean =>
  budget.editable === 1 &&
  (!budget.isGeneralBudget || (isOwnedByCompany(budget) && budget.isAdmin));

/** How points come into a budget: from the user's own, or from those who are asked for them. */
export function incomingPointsAction(budget: OpenBudget) {
  const { isGeneralBudget, isAdmin, editable, isAutomatedBudget } = budget;
  const mayAdd = isGeneralBudget
    ? isAdmin
    : editable === 1 || (isOwnedByCompany(budget) && budget.isAdmin);
  const label = mayAdd ? 'add_coins' : 'request_coins';
  if (isAutomatedBudget === 1) return { label, leadsTo: 'waiting' } as const;
  if (isGeneralBudget) return { label, leadsTo: mayAdd ? 'website' : 'sharing' } as const;
  return { label, leadsTo: mayAdd ? 'adding' : 'requesting' } as const;
}

/** Whether the user's own points may become the budget's. */
export const canFill = (budget: OpenBudget): boolean =>
  incomingPointsAction(budget).leadsTo === 'adding';

/** Whether its owner can be asked for more; who owns it can't ask themselves. */
export const canRequestPoints = (budget: OpenBudget): boolean =>
  incomingPointsAction(budget).leadsTo === 'requesting';

/** How points leave it. */
export function outgoingPointsAction(budget: OpenBudget) {
  const isForCompany = isOwnedByCompany(budget) && budget.isAdmin && !budget.isGeneralBudget;
  const label = isForCompany && budget.editable !== 1 ? 'share_points' : 'share_coins';
  const isEmpty = !budget.isGeneralBudget && canManage(budget) && budget.balance < 1;
  return { label, leadsTo: isEmpty ? 'nothing' : 'sharing' } as const;
}
