/*
 * Counts the requests needed to open a budget, with a backend in memory that serves the list as
 * slices of a changeable `ids` array.
 */
import { expect, it } from 'vitest';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import type { HttpRequest } from '#/core/network/transport';
import { run } from '#/core/operations/run';
import { fetchBudgetWithDetails } from './openBudget';
import { getBudgetList } from './operations';

it('loads a budget without searching the whole list, unless the list has changed', async () => {
  let ids = Array.from({ length: 95 }, (_, index) => index + 1);
  const budgetlist_query = ({ body }: HttpRequest) => {
    const { offset = 0, limit = 0 } = JSON.parse(String(body)).variables;
    const spl = ids.slice(offset, offset + limit).map((budget_id) => ({ budget_id }));
    return jsonReply({ data: { getBudgetList: { success: 1, data: { spl } } } });
  };
  const backend = new MemoryBackend({
    budgetlist_query,
    budget_query_edit_budget: () => jsonReply({}),
    budget_query: () => jsonReply({}),
  });
  const loadAndCountRequests = async (id: number) => {
    const previousCount = backend.requests.length;
    const { budgetId } = await fetchBudgetWithDetails(String(id));
    return [budgetId, backend.requests.length - previousCount];
  };

  await run(getBudgetList, 80);
  // Offset 80 holds the ids 81 to 90, so 85 is found at once: pages 0 and 80, the details and the
  // shares make 4 requests.
  expect(await loadAndCountRequests(85)).toEqual([85, 4]);
  ids = ids.slice(10);
  // Id 85 is now at index 74. Pages 0 and 80 miss it, pages 10 to 70 add 7 requests, and details
  // and shares 2.
  expect(await loadAndCountRequests(85)).toEqual([85, 11]);
  expect(await loadAndCountRequests(85)).toEqual([85, 4]);
});
