/*
 * Checks how a refetch replaces a list that is already scrolled, using an array as backend. Most
 * tests let `scrollTo` load the list, then change the backend's items, refetch, and compare the
 * result with the recorded states and requested offsets. The states matter because a refetch may
 * update the list in two steps.
 */
import { expect, test } from 'vitest';
import { sleep } from '#/core/sleep';
import type { PagedItems } from './pagedItems';
import { PaginationHelper } from './paginationHelper';

const numbers = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => String(from + index));

/** Loads a list of 40 items in pages of 10, and scrolls it so that these items are visible. */
async function scrollTo(firstVisible: number, lastVisible: number) {
  const backend = { items: numbers(1, 40), offsets: [] as number[], isDown: false };
  const list = new PaginationHelper(async ({ offset }) => {
    backend.offsets.push(offset);
    if (backend.isDown) throw new Error('Down');
    // Taken before the delay, so a response holds the items from the time of its request.
    const page = backend.items.slice(offset, offset + 10);
    await sleep(1);
    return page;
  });
  const view = {
    first: firstVisible,
    last: lastVisible,
    isAtStart: firstVisible === 0,
    isCovered: false,
  };
  list.trackVisibleRange(() => view);
  await list.open();
  // Loads until more than three items follow the last visible one, or the list ends. A last index
  // of 15 stops at 20 items, but 39 goes on until the list is complete.
  while (list.items.length <= lastVisible + 3 && list.list.value.status === 'ongoing')
    await list.loadMore();
  backend.offsets = [];
  const states: PagedItems<string>[] = [];
  list.list.subscribe(() => states.push(list.list.value));
  return { list, backend, view, states };
}

test('shows new items at once if the list is scrolled to its start', async () => {
  const { list, backend, states } = await scrollTo(0, 2);
  backend.items = ['new', ...backend.items];
  expect(await list.refetch()).toBe(true);
  expect(list.items).toEqual(['new', ...numbers(1, 9)]);
  expect(states.some(({ hasChangedAbove }) => hasChangedAbove)).toBe(false);
  await list.loadMore();
  expect(list.items).toEqual(['new', ...numbers(1, 19)]);
  expect(backend.offsets).toEqual([0, 10]);
});

test('first adds new items above the visible ones, then replaces the others', async () => {
  const { list, backend, states } = await scrollTo(12, 15);
  backend.items = ['new', 'newer', ...numbers(1, 4), ...numbers(6, 14), ...numbers(16, 40)];
  await list.refetch();
  const [above, all] = states;
  // Item 13 is the first visible one. The list changes the items above it first, and all others in
  // a second step.
  expect(above).toMatchObject({ hasChangedAbove: true });
  // Item 13 moves from index 12 to 13. Above it, 5 is already gone; below it, 15 is still there
  // until the second step.
  expect(above?.items).toEqual(['new', 'newer', ...numbers(1, 4), ...numbers(6, 20)]);
  expect(all?.hasChangedAbove).toBeUndefined();
  expect(all?.items).toEqual(backend.items.slice(0, 20));
  await list.loadMore();
  expect(list.items).toEqual(backend.items.slice(0, 30));
});

test("doesn't follow an item that was sorted further down", async () => {
  const { list, backend, states } = await scrollTo(4, 7);
  // Item 5 goes from index 4 to 14, whereas 6 only goes from 5 to 4.
  backend.items = [...numbers(1, 4), ...numbers(6, 15), '5', ...numbers(16, 40)];
  await list.refetch();
  // The items from 6 on have moved up by one, so the list must scroll by one item.
  expect(states[0]).toMatchObject({ hasChangedAbove: true });
  expect(states[0]?.items.slice(0, 6)).toEqual([...numbers(1, 4), ...numbers(6, 7)]);
});

test('does not move the items of a covered list until it is visible again', async () => {
  const { list, backend, view } = await scrollTo(12, 15);
  backend.items = ['new', ...backend.items];
  view.isCovered = true;
  // The new item would shift the visible ones, which a covered list can't compensate for. The
  // refetched pages are dropped, so a second refetch is needed later.
  expect(await list.refetch()).toBe(false);
  expect(list.items[0]).toBe('1');
  view.isCovered = false;
  expect(await list.refetch()).toBe(true);
  expect(list.items[0]).toBe('new');
});

test('a visible end of the list stays complete during a refetch', async () => {
  const { list, backend, states } = await scrollTo(35, 39);
  backend.items = numbers(1, 39);
  await list.refetch();
  expect(list.items.at(-1)).toBe('39');
  // Compares every recorded state, so even a brief return to 'ongoing' fails the test.
  expect(states.map(({ status }) => status)).toEqual(states.map(() => 'completed'));
});

test('a failed refetch keeps the items, and more can be loaded', async () => {
  const { list, backend } = await scrollTo(12, 15);
  backend.isDown = true;
  await expect(list.refetch()).rejects.toThrow('Down');
  expect([list.items.length, list.list.value.status]).toEqual([20, 'ongoing']);
  backend.isDown = false;
  await list.loadMore();
  expect(list.items).toEqual(numbers(1, 30));
});

test('keeps changes that were made during a refetch', async () => {
  const { list, backend } = await scrollTo(0, 2);
  const refetchResult = list.refetch();
  await sleep(0);
  // The backend isn't told, so its response still contains '2'. The list must leave it out itself,
  // without a second request.
  list.remove('2');
  list.change('3', () => '3');
  await refetchResult;
  expect(list.items.slice(0, 2)).toEqual(['1', '3']);
  expect(backend.offsets).toEqual([0]);
});

test('skips no items if the next page arrives during a refetch', async () => {
  const { list, backend } = await scrollTo(0, 2);
  // Views call `loadMore` whenever the end of the list is near.
  list.list.subscribe(() => queueMicrotask(() => void list.loadMore()));
  const refetchResult = list.refetch();
  // Starts while the refetch is running, so the next page of the old list competes with the
  // refetched first page.
  void list.loadMore();
  await refetchResult;
  while (list.list.value.status === 'ongoing') await sleep(1);
  expect(list.items).toEqual(backend.items);
});

test('refetches a list that hides most of its items', async () => {
  let items = numbers(1, 200);
  const requestedOffsets: number[] = [];
  const load = async ({ offset }: { readonly offset: number }) => {
    requestedOffsets.push(offset);
    return items.slice(offset, offset + 10);
  };
  // Leaves 90, 100 and so on up to 200. The first eight pages contain none of them, which
  // `maxEmptyPages` has to permit.
  const isIncluded = (item: string) => Number(item) > 80 && item.endsWith('0');
  const list = new PaginationHelper(load, { isIncluded, maxEmptyPages: 10 });
  await list.open();
  await list.refetch();
  expect(list.items).toEqual(['90']);
  items = items.filter((item) => item !== '90');
  await list.refetch();
  await list.waitForPendingPage();
  // Without '90', item 100 sits at index 98, so nine pages without a match precede it.
  expect(list.items).toEqual(['100']);
  while (list.list.value.status === 'ongoing') await list.loadMore();
  expect(list.items).toEqual(items.filter(isIncluded));

  list.trackVisibleRange(() => ({ first: 9, last: 10, isAtStart: false, isCovered: false }));
  requestedOffsets.splice(0);
  await list.refetch();
  expect(list.items).toEqual(items.filter(isIncluded));
  // All 199 items would take 20 requests, so the refetch can't have started at the top.
  expect(requestedOffsets.length).toBeLessThan(15);
});
