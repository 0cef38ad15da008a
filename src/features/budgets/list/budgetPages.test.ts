import { expect, it } from 'vitest';
import { MemoryBackend, reply } from '#/core/network/memoryBackend';
import type { HttpRequest } from '#/core/network/transport';
import { budgetPages } from './budgetPages';

/** Twelve budgets: one for everyday thanks, and eleven special ones, which alone are counted. */
function answer({ body }: HttpRequest) {
  const { offset, limit } = JSON.parse(String(body)).variables;
  const special = Array.from({ length: 11 }, (_, place) => ({ budget_id: place + 1 }));
  const data = { gen: [{ budget_id: 100 }], spl: special.slice(offset, offset + limit) };
  return reply({ data: { getBudgetList: { data: { ...data, total_spl: '11' } } } });
}

it('every budget can be reached, and loaded anew the list is as long as it was', async () => {
  const backend = new MemoryBackend({ budgetlist_query: answer });
  const load = budgetPages();
  const idsFrom = async (offset: number) =>
    (await load({ offset, page: 0 })).map(({ budgetId }) => budgetId);

  expect(await idsFrom(0)).toEqual([100, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
  expect(await idsFrom(11)).toEqual([11]);
  expect(await idsFrom(12)).toEqual([]);
  expect(backend.requests).toHaveLength(2);
  expect(await idsFrom(0)).toEqual([100, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]);
});
