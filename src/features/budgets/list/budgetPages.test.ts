/*
 * Runs the loader of `budgetPages` in a real `PaginationHelper` against a backend in memory, to
 * check that the general budget doesn't shift the offsets of the special ones.
 */
import { expect, it } from 'vitest';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import type { HttpRequest } from '#/core/network/transport';
import { PaginationHelper } from '#/core/paging/paginationHelper';
import { budgetPages } from './budgetPages';

/**
 * Returns a general budget and eleven special ones. Offsets and totals count only the special ones.
 */
function reply({ body }: HttpRequest) {
  const { offset, limit } = JSON.parse(String(body)).variables;
  const special = Array.from({ length: 11 }, (_, index) => ({ budget_id: index + 1 }));
  const data = { gen: [{ budget_id: 100 }], spl: special.slice(offset, offset + limit) };
  // The total is text, which the loader has to convert before it compares.
  return jsonReply({ data: { getBudgetList: { data: { ...data, total_spl: '11' } } } });
}

it('loads every budget, and as many again on a refetch', async () => {
  const backend = new MemoryBackend({ budgetlist_query: reply });
  const list = new PaginationHelper(budgetPages(), { idOf: ({ budgetId }) => budgetId });
  const ids = () => list.items.map(({ budgetId }) => budgetId);

  await list.open();
  expect(ids()).toEqual([100, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
  // Eleven items are loaded, but one is general, so the request needs offset 10 and gets just
  // budget 11.
  await list.loadMore();
  expect(ids()).toEqual([100, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]);
  await list.loadMore();
  expect(list.list.value.status).toBe('completed');
  // The third load sends nothing: 12 items minus the general one equal the total of 11.
  expect(backend.requests).toHaveLength(2);

  // All twelve rows are in view, so a refetch of the first page alone wouldn't be enough.
  list.trackVisibleRange(() => ({ first: 0, last: 11, isAtStart: true, isCovered: false }));
  await list.refetch();
  expect(ids()).toEqual([100, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]);
});
