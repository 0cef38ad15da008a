import type { PagePosition } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import { getBudgetList } from '#/models/budgets/operations';
import type { BudgetDomain } from '#/models/budgets/records';

/**
 * The user's budgets by pages: what is for everyday thanks, then the special ones, which alone the backend
 * counts. Loaded anew, the list is as long as it was, so that it keeps its place on the screen.
 */
export function budgetPages() {
  let general: readonly BudgetDomain[] = [];
  let total = 0;
  let reached = 0;

  async function fetchSpecial(offset: number): Promise<readonly BudgetDomain[]> {
    if (offset > 0 && offset === total) return [];
    const page = await run(getBudgetList, offset);
    total = Number(page.totalSpl);
    if (offset === 0) general = page.gen;
    return page.spl;
  }

  async function fetchAnew(): Promise<readonly BudgetDomain[]> {
    let page = await fetchSpecial(0);
    const special = [...page];
    while (page.length > 0 && general.length + special.length < reached) {
      page = await fetchSpecial(special.length);
      special.push(...page);
    }
    return [...general, ...special];
  }

  return async ({ offset }: PagePosition): Promise<readonly BudgetDomain[]> => {
    const page = offset === 0 ? await fetchAnew() : await fetchSpecial(offset - general.length);
    reached = offset + page.length;
    return page;
  };
}
