import type { PagePosition } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import { getBudgetList } from '#/models/budgets/operations';
import type { BudgetDomain } from '#/models/budgets/records';

/**
 * The user's budgets by pages: what is for everyday thanks, then the special ones, which alone the backend
 * counts.
 */
export function budgetPages() {
  let general = 0;
  let total = 0;
  return async ({ offset }: PagePosition): Promise<readonly BudgetDomain[]> => {
    const index = Math.max(0, offset - general);
    if (offset > 0 && index === total) return [];
    const { gen, spl, totalSpl } = await run(getBudgetList, index);
    total = Number(totalSpl);
    if (offset > 0) return spl;
    general = gen.length;
    return [...gen, ...spl];
  };
}
