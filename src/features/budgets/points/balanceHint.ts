import { text } from '#/messages/text';
import { fetchBudgetWithDetails, type OpenBudget } from '#/models/budgets/openBudget';
import { formatBalance } from '#/views/format/points';
import { pointsName } from '#/views/format/usePointsName';

/** Returns the current balance as text. It helps users to decide whether a payment has arrived. */
export async function balanceHint(
  budgetId: string,
  balanceOf: (budget: OpenBudget) => number = ({ balance }) => balance,
): Promise<string> {
  const balance = balanceOf(await fetchBudgetWithDetails(budgetId));
  return text('balance', formatBalance(balance), pointsName());
}
