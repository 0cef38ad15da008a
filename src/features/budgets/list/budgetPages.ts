import type { PagePosition } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import { getBudgetList } from '#/models/budgets/operations';
import type { BudgetDomain } from '#/models/budgets/records';

/**
 * Returns a function that loads pages of budgets. The first page starts with the general budgets,
 * which the backend doesn't include in offsets and totals.
 */
export function budgetPages() {
  let generalCount = 0;
  let total = 0;
  return async ({ offset }: PagePosition): Promise<readonly BudgetDomain[]> => {
    const index = Math.max(0, offset - generalCount);
    if (offset > 0 && index === total) return [];
    const { gen, spl, totalSpl } = await run(getBudgetList, index);
    total = Number(totalSpl);
    if (offset > 0) return spl;
    generalCount = gen.length;
    return [...gen, ...spl];
  };
}
