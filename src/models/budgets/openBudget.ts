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

/** A budget with all that its pages show. The one that doesn't exist has the id 0. */
export class OpenBudget extends record('OpenBudget', {
  ...BudgetDomain.fields,
  /** Who has a part of it, its owner among them. */
  shares: list(ShareBudgetCoOwnerDomain),
  /** The user looks after the company's budgets. */
  isAdmin: boolean(),
  /** What the user has for everyday thanks. */
  general: nested(BudgetDomain),
}) {
  /** Names what the user has for everyday thanks where it pays; blank for those who have nothing. */
  get payerId(): string {
    return String(this.general.budgetId || '');
  }
}

/**
 * Only the list knows how much is left for the user, and only the details know what they may do. What the
 * user has for everyday thanks has no details.
 */
export async function fetchBudgetWithDetails(budgetId: string): Promise<OpenBudget> {
  const { listed, isAdmin, general } = await findBudget(
    (budget) => String(budget.budgetId) === budgetId,
    budgetListOffsets.get(budgetId),
  );
  const known = { ...listed, isAdmin, general };
  if (!listed || listed.isGeneralBudget) return new OpenBudget(known);

  const [details, shares, payer] = await Promise.all([
    run(getSpecificBudget, budgetId),
    run(getBudgetCoOwners, budgetId),
    general && run(getGeneralBudget, general.budgetId),
  ]);
  const together = { ...known, general: payer?.gen[0] ?? general, shares };
  if (!details.budgetId) return new OpenBudget(together);
  const { name, description, startDate, endDate, isDateValidity } = details;
  const { editable, budgetOwner, awardDataList } = details;
  return new OpenBudget({
    ...together,
    ...{ name, description, startDate, endDate, isDateValidity },
    ...{ editable, budgetOwner, awardDataList },
  });
}

/**
 * Goes through the user's budgets until one fits. Page by page that takes long for those who have a hundred,
 * so the likely one is asked for together with the first.
 */
export async function findBudget(isMatch: (budget: BudgetDomain) => boolean, likely = 0) {
  const list = requireContent(getBudgetList);
  const [first, page] = await Promise.all([run(list, 0), run(list, likely)]);
  let listed = [...first.gen, ...first.spl, ...page.spl].find(isMatch);
  let { length: offset } = first.spl;
  for (let isMore = offset > 0; isMore && !listed; ) {
    const { spl } = await run(list, offset);
    listed = spl.find(isMatch);
    offset += spl.length;
    isMore = spl.length > 0;
  }
  return { listed, isAdmin: first.checkAccess, general: first.gen[0] };
}
