import { expect, test } from 'vitest';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import type { PageRequest } from '#/core/operations/operation';
import { PaginationHelper } from './paginationHelper';

const offline = new RemoteException(RemoteExceptionKind.noInternet);

type Answer = (page: readonly string[] | Error) => Promise<void>;

/** A backend that answers each request when the test says so. */
function setUp(isIncluded?: (item: string) => boolean) {
  const requests: string[] = [];
  const replies: Answer[] = [];
  const load = ({ input, page, offset }: PageRequest<string>) => {
    requests.push(`${input} ${page} ${offset}`);
    return new Promise<readonly string[]>((resolve, reject) => {
      replies.push(async (response) => {
        if (response instanceof Error) reject(response);
        else resolve(response);
        await new Promise((done) => setTimeout(done));
      });
    });
  };
  const groups = new PaginationHelper(load, { isIncluded });
  const answer: Answer = (page) =>
    replies.shift()?.(page) ?? Promise.reject(new Error('Nobody asks'));
  const answerLast: Answer = (page) => replies.pop()?.(page) ?? Promise.reject(new Error('None'));
  const shown = () => `${groups.list.value.items.join(' ')} ${groups.list.value.status}`;
  return { groups, requests, answer, answerLast, shown };
}

test('loads one page at a time, from where the last answer ended, until one is empty', async () => {
  const { groups, requests, answer, shown } = setUp();
  groups.loadMore();
  groups.open('chess');
  groups.loadMore();
  expect(shown()).toBe(' loadingFirstPage');
  await answer(['a', 'b']);
  expect(shown()).toBe('a b ongoing');
  groups.loadMore();
  groups.loadMore();
  await answer(['c']);
  groups.loadMore();
  await answer([]);
  groups.loadMore();
  expect(shown()).toBe('a b c completed');
  expect(requests).toEqual(['chess 0 0', 'chess 1 2', 'chess 2 3']);
});

test('after an item may have moved down, the next page leaves nobody out', async () => {
  const { groups, requests, answer, shown } = setUp();
  groups.open('chess');
  await answer(['a', 'b', 'c']);
  groups.change('a', (item) => item, { mayMove: true });
  groups.loadMore();
  await answer(['d', 'a', 'e']);
  expect(shown()).toBe('a b c d e ongoing');
  expect(requests).toEqual(['chess 0 0', 'chess 1 2']);
});

test('a failed page is asked for again, and only when the user wants it', async () => {
  const { groups, requests, answer, shown } = setUp();
  groups.open('chess');
  await answer(offline);
  expect(shown()).toBe(' firstPageError');
  groups.retry();
  expect(shown()).toBe(' loadingFirstPage');
  await answer(['a']);
  groups.loadMore();
  await answer(offline);
  groups.loadMore();
  expect([shown(), groups.list.value.failure]).toEqual(['a nextPageError', offline]);
  groups.retry();
  await answer(['b']);
  expect(shown()).toBe('a b ongoing');
  expect(requests).toEqual(['chess 0 0', 'chess 0 0', 'chess 1 1', 'chess 1 1']);
});

test('a refetch takes the place of all that was there; what was still on its way is dropped', async () => {
  const { groups, requests, answer, answerLast, shown } = setUp();
  groups.open('chess');
  await answer(['a', 'b', 'c', 'd', 'e']);
  groups.loadMore();
  groups.refetch();
  await answerLast(['new', 'a']);
  expect(shown()).toBe('new a ongoing');
  await answer(['late']);
  expect(shown()).toBe('new a ongoing');
  groups.loadMore();
  await answer(['b']);
  expect(shown()).toBe('new a b ongoing');
  expect(requests).toEqual(['chess 0 0', 'chess 1 5', 'chess 0 0', 'chess 1 2']);
});

test('a refetch that fails leaves all as it was, with the page that can be asked for again', async () => {
  const { groups, requests, answer, shown } = setUp();
  groups.open('chess');
  await answer(['a']);
  groups.loadMore();
  await answer(offline);
  const refetched = groups.refetch();
  await Promise.all([expect(refetched).rejects.toBe(offline), answer(offline)]);
  expect(shown()).toBe('a nextPageError');
  groups.retry();
  await answer(['b']);
  expect(shown()).toBe('a b ongoing');
  expect(requests).toEqual(['chess 0 0', 'chess 1 1', 'chess 0 0', 'chess 1 1']);
});

test('a new search never mixes with the old one', async () => {
  const { groups, answer, shown } = setUp();
  groups.open('chess');
  await answer(['a']);
  groups.loadMore();
  groups.open('go');
  expect(shown()).toBe(' loadingFirstPage');
  await answer(['late']);
  await answer(offline);
  expect(shown()).toBe(' firstPageError');
});

test('items change and go by id, and none is skipped or shown twice after it', async () => {
  const { groups, requests, answer, shown } = setUp();
  groups.open('chess');
  await answer(['a', 'b']);
  groups.remove('a');
  groups.remove('unknown');
  groups.change('b', () => 'B');
  groups.loadMore();
  await answer(['B', 'c']);
  expect(shown()).toBe('B c ongoing');
  for (const item of ['B', 'c']) groups.remove(item);
  expect(shown()).toBe(' loadingFirstPage');
  await answer(['d']);
  expect(shown()).toBe('d ongoing');
  expect(requests).toEqual(['chess 0 0', 'chess 1 1', 'chess 2 1']);
});

test('a page without anything to show is followed by the next, but not for ever', async () => {
  const { groups, requests, answer, shown } = setUp((group) => group !== 'current');
  groups.open('chess');
  await answer(['current']);
  await answer(['a']);
  expect(shown()).toBe('a ongoing');
  groups.loadMore();
  while (requests.length < 7) await answer(['a']);
  await answer(['a']);
  expect([shown(), requests.at(-1)]).toEqual(['a completed', 'chess 6 6']);
});

test('a list with nothing in it says so', async () => {
  const { groups, answer, shown } = setUp();
  groups.open('chess');
  await answer([]);
  expect(shown()).toBe(' noItemsFound');
});
