import { requireContent } from '#/core/operations/requireContent';
import { run } from '#/core/operations/run';
import { boolean, list, nested } from '#/core/records/fields';
import { record } from '#/core/records/record';
import {
  budgetListOffsets,
  getBudgetCoOwners,
  getBudgetList,
  getGeneralBudget,
  getSpecificBudget,
} from './operations';
import { BudgetDomain, ShareBudgetCoOwnerDomain } from './records';

/** A budget with the data for all its pages. The id is 0 if the budget doesn't exist. */
export class OpenBudget extends record('OpenBudget', {
  ...BudgetDomain.fields,
  /** The shares of the owner and the co-owners. */
  shares: list(ShareBudgetCoOwnerDomain),
  /** Whether the user manages the budgets of the company. */
  isAdmin: boolean(),
  /** The user's general budget, which isn't reserved for specific awards. */
  general: nested(BudgetDomain),
}) {
  /** The id of the general budget, if it pays for a transfer. Empty if the user has none. */
  get payerId(): string {
    return String(this.general.budgetId || '');
  }
}

/**
 * Loads a budget with its details. Only the list contains the balance, and only the details contain the
 * user's permissions. The general budget has no details.
 */
export async function fetchBudgetWithDetails(budgetId: string): Promise<OpenBudget> {
  const {
    listed: listedBudget,
    isAdmin,
    general,
  } = await findBudget(
    (budget) => String(budget.budgetId) === budgetId,
    budgetListOffsets.get(budgetId),
  );
  const listFields = { ...listedBudget, isAdmin, general };
  if (!listedBudget || listedBudget.isGeneralBudget) return new OpenBudget(listFields);

  const [details, shares, payer] = await Promise.all([
    run(getSpecificBudget, budgetId),
    run(getBudgetCoOwners, budgetId),
    general && run(getGeneralBudget, general.budgetId),
  ]);
  const fields = { ...listFields, general: payer?.gen[0] ?? general, shares };
  if (!details.budgetId) return new OpenBudget(fields);
  const { name, description, startDate, endDate, isDateValidity } = details;
  const { editable, budgetOwner, awardDataList } = details;
  return new OpenBudget({
    ...fields,
    ...{ name, description, startDate, endDate, isDateValidity },
    ...{ editable, budgetOwner, awardDataList },
  });
}

/**
 * Searches the budgets of the user page by page. Some users have a hundred budgets, so the page at
 * `likelyOffset` is loaded together with the first one.
 */
export async function findBudget(isMatch: (budget: BudgetDomain) => boolean, likelyOffset = 0) {
  const list = requireContent(getBudgetList);
  const [first, page] = await Promise.all([run(list, 0), run(list, likelyOffset)]);
  let listedBudget = [...first.gen, ...first.spl, ...page.spl].find(isMatch);
  let { length: offset } = first.spl;
  for (let isMore = offset > 0; isMore && !listedBudget; ) {
    const { spl } = await run(list, offset);
    listedBudget = spl.find(isMatch);
    offset += spl.length;
    isMore = spl.length > 0;
  }
  return { listed: listedBudget, isAdmin: first.checkAccess, general: first.gen[0] };
}
