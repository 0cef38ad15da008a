/*
 * Asks the backend directly for a user's budgets and requests for points, without going through
 * the app's pages. Both exported functions send their query through `queryBackend`, which starts a
 * new session for the given email, so the user needn't be the one signed in on the page.
 */
import { expect, type Page } from '@playwright/test';
import { BackendControl } from './backendControl';

interface Budget {
  readonly name: string;
  readonly balance: number;
}

/** Returns the balance of a user's budget, according to the backend. */
export async function fetchBalance(page: Page, email: string, name: string): Promise<number> {
  const query = 'budget.query_mobile.budgetlist_query';
  const data = await queryBackend(page, email, query, { offset: 0, limit: 100 });
  const { gen, spl } = data.getBudgetList.data;
  // Searches `gen` first, so its budget wins if both lists contain the name. Without a match, the
  // result is undefined.
  return [...gen, ...spl].find((budget: Budget) => budget.name === name)?.balance;
}

/** Returns the reasons of a user's open requests for points, received and sent. */
export async function fetchRequestReasons(page: Page, email: string) {
  const query = 'budget.query.budgetrequestlist_query';
  const data = await queryBackend(page, email, query, { from_offset: 0, from_limit: 100 });
  const { requested_from_you, requested_by_you } = data.getBudgetRequestList.data;
  const reasonsIn = (requests: readonly { request_reason: string }[]): readonly string[] =>
    requests.map((request) => request.request_reason);
  return { toThem: reasonsIn(requested_from_you), byThem: reasonsIn(requested_by_you) };
}

async function queryBackend(page: Page, email: string, query: string, variables: object) {
  const call = { tag: 'budget', query, variables };
  const session = await new BackendControl(page.request).startSession(email);
  const reply = await page.request.post(`/chef/api/graph/${call.tag}/query/${query}`, {
    headers: { 'x-app-cookie': `a_t=${session}` },
    data: call,
  });
  // Passes the reply's text as the message, so that a failed test shows what the backend answered.
  expect(reply.ok(), await reply.text()).toBe(true);
  return (await reply.json()).data;
}
