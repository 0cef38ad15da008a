import { expect, type Page } from '@playwright/test';
import { CompanyControl } from './company';

interface Budget {
  readonly name: string;
  readonly balance: number;
}

/** What a colleague really has of a budget, as the backend tells it in their own session. */
export async function balanceOf(page: Page, email: string, name: string): Promise<number> {
  const call = { tag: 'budget', query: 'budget.query_mobile.budgetlist_query' };
  const session = await new CompanyControl(page.request).startSession(email);
  const reply = await page.request.post(`/chef/api/graph/${call.tag}/query/${call.query}`, {
    headers: { 'x-app-cookie': `a_t=${session}` },
    data: { ...call, variables: { offset: 0, limit: 100 } },
  });
  expect(reply.ok(), await reply.text()).toBe(true);
  const { gen, spl } = (await reply.json()).data.getBudgetList.data;
  return [...gen, ...spl].find((budget: Budget) => budget.name === name)?.balance;
}
