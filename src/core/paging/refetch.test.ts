import { expect, test } from 'vitest';
import { sleep } from '#/core/sleep';
import type { PagedItems } from './pagedItems';
import { PaginationHelper } from './paginationHelper';

const numbers = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => String(from + index));

/** A list of 40 in pages of ten, read so far that these of its items are on the screen. */
async function readUntil(first: number, last: number) {
  const service = { has: numbers(1, 40), calls: [] as number[], isDown: false };
  const list = new PaginationHelper(async ({ offset }) => {
    service.calls.push(offset);
    if (service.isDown) throw new Error('Down');
    const page = service.has.slice(offset, offset + 10);
    await sleep(1);
    return page;
  });
  const reader = { isCovered: false };
  list.trackVisibleRange(() => ({ first, last, isAtStart: first === 0, ...reader }));
  await list.open();
  while (list.items.length <= last + 3 && list.list.value.status === 'ongoing')
    await list.loadMore();
  service.calls = [];
  const shown: PagedItems<string>[] = [];
  list.list.subscribe(() => shown.push(list.list.value));
  return { list, service, reader, shown };
}

test('at the start of a list what is new simply stands there', async () => {
  const { list, service, shown } = await readUntil(0, 2);
  service.has = ['new', ...service.has];
  expect(await list.refetch()).toBe(true);
  expect(list.items).toEqual(['new', ...numbers(1, 9)]);
  expect(shown.some(({ hasChangedAbove }) => hasChangedAbove)).toBe(false);
  await list.loadMore();
  expect(list.items).toEqual(['new', ...numbers(1, 19)]);
  expect(service.calls).toEqual([0, 10]);
});

test('the items on the screen keep their place, and none is skipped or shown twice after them', async () => {
  const { list, service, shown } = await readUntil(12, 15);
  service.has = ['new', 'newer', ...numbers(1, 4), ...numbers(6, 14), ...numbers(16, 40)];
  await list.refetch();
  const [above, all] = shown;
  // First what is above 13, on which the eyes rest, while all below stays as it was.
  expect(above).toMatchObject({ hasChangedAbove: true });
  expect(above?.items).toEqual(['new', 'newer', ...numbers(1, 4), ...numbers(6, 20)]);
  expect(all?.hasChangedAbove).toBeUndefined();
  expect(all?.items).toEqual(service.has.slice(0, 20));
  await list.loadMore();
  expect(list.items).toEqual(service.has.slice(0, 30));
});

test('a list that is covered meanwhile stays as it is until it can be seen', async () => {
  const { list, service, reader } = await readUntil(12, 15);
  service.has = ['new', ...service.has];
  reader.isCovered = true;
  expect(await list.refetch()).toBe(false);
  expect(list.items[0]).toBe('1');
  reader.isCovered = false;
  expect(await list.refetch()).toBe(true);
  expect(list.items[0]).toBe('new');
});

test('the end of a list that shows stays its end', async () => {
  const { list, service, shown } = await readUntil(35, 39);
  service.has = numbers(1, 39);
  await list.refetch();
  expect(list.items.at(-1)).toBe('39');
  expect(shown.map(({ status }) => status)).toEqual(shown.map(() => 'completed'));
});

test('a look that fails leaves everything as it was, and the list goes on', async () => {
  const { list, service } = await readUntil(12, 15);
  service.isDown = true;
  await expect(list.refetch()).rejects.toThrow('Down');
  expect([list.items.length, list.list.value.status]).toEqual([20, 'ongoing']);
  service.isDown = false;
  await list.loadMore();
  expect(list.items).toEqual(numbers(1, 30));
});

test('what has changed or gone during a look is not brought back', async () => {
  const { list, service } = await readUntil(0, 2);
  const look = list.refetch();
  await sleep(0);
  list.remove('2');
  list.change('3', () => '3');
  await look;
  expect(list.items.slice(0, 2)).toEqual(['1', '3']);
  expect(service.calls).toEqual([0]);
});

test('a page that comes during a look is followed by the next one, with none left out', async () => {
  const { list, service } = await readUntil(0, 2);
  // As a view does whose last rows are near the screen.
  list.list.subscribe(() => queueMicrotask(() => void list.loadMore()));
  const look = list.refetch();
  void list.loadMore();
  await look;
  while (list.list.value.status === 'ongoing') await sleep(1);
  expect(list.items).toEqual(service.has);
});

test('a list that leaves out most of its items finds them again', async () => {
  let has = numbers(1, 200);
  const calls: number[] = [];
  const load = async ({ offset }: { readonly offset: number }) => {
    calls.push(offset);
    return has.slice(offset, offset + 10);
  };
  const isWanted = (item: string) => Number(item) > 80 && item.endsWith('0');
  const list = new PaginationHelper(load, { isIncluded: isWanted, maxEmptyPages: 10 });
  await list.open();
  await list.refetch();
  expect(list.items).toEqual(['90']);
  has = has.filter((item) => item !== '90');
  await list.refetch();
  await list.waitForPendingPage();
  expect(list.items).toEqual(['100']);
  while (list.list.value.status === 'ongoing') await list.loadMore();
  expect(list.items).toEqual(has.filter(isWanted));

  list.trackVisibleRange(() => ({ first: 9, last: 10, isAtStart: false, isCovered: false }));
  calls.splice(0);
  await list.refetch();
  expect(list.items).toEqual(has.filter(isWanted));
  expect(calls.length).toBeLessThan(15);
});
