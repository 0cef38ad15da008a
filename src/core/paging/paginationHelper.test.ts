import { expect, test } from 'vitest';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import type { PageRequest } from '#/core/operations/operation';
import { PaginationHelper } from './paginationHelper';

const offlineError = new RemoteException(RemoteExceptionKind.noInternet);

type Respond = (page: readonly string[] | Error) => Promise<void>;

/** Creates a list whose requests are pending until the test calls `respond`. */
function setUp(isIncluded?: (item: string) => boolean) {
  const requests: string[] = [];
  const pendingRequests: Respond[] = [];
  const load = ({ input, page, offset }: PageRequest<string>) => {
    requests.push(`${input} ${page} ${offset}`);
    return new Promise<readonly string[]>((resolve, reject) => {
      pendingRequests.push(async (response) => {
        if (response instanceof Error) reject(response);
        else resolve(response);
        await new Promise((resolve) => setTimeout(resolve));
      });
    });
  };
  const pagination = new PaginationHelper(load, { isIncluded });
  const respond: Respond = (page) =>
    pendingRequests.shift()?.(page) ?? Promise.reject(new Error('No request is pending'));
  const respondToLast: Respond = (page) =>
    pendingRequests.pop()?.(page) ?? Promise.reject(new Error('No request is pending'));
  const currentState = () =>
    `${pagination.list.value.items.join(' ')} ${pagination.list.value.status}`;
  return { pagination, requests, respond, respondToLast, currentState };
}

test('loads one page at a time, until one is empty', async () => {
  const { pagination, requests, respond, currentState } = setUp();
  pagination.loadMore();
  pagination.open('chess');
  pagination.loadMore();
  expect(currentState()).toBe(' loadingFirstPage');
  await respond(['a', 'b']);
  expect(currentState()).toBe('a b ongoing');
  pagination.loadMore();
  pagination.loadMore();
  await respond(['c']);
  pagination.loadMore();
  await respond([]);
  pagination.loadMore();
  expect(currentState()).toBe('a b c completed');
  expect(requests).toEqual(['chess 0 0', 'chess 1 2', 'chess 2 3']);
});

test('skips no item after one may have moved down in the backend', async () => {
  const { pagination, requests, respond, currentState } = setUp();
  pagination.open('chess');
  await respond(['a', 'b', 'c']);
  pagination.change('a', (item) => item, { mayMove: true });
  pagination.loadMore();
  await respond(['d', 'a', 'e']);
  expect(currentState()).toBe('a b c d e ongoing');
  expect(requests).toEqual(['chess 0 0', 'chess 1 2']);
});

test('loads a failed page again only when the user retries', async () => {
  const { pagination, requests, respond, currentState } = setUp();
  pagination.open('chess');
  await respond(offlineError);
  expect(currentState()).toBe(' firstPageError');
  pagination.retry();
  expect(currentState()).toBe(' loadingFirstPage');
  await respond(['a']);
  pagination.loadMore();
  await respond(offlineError);
  pagination.loadMore();
  expect([currentState(), pagination.list.value.failure]).toEqual([
    'a nextPageError',
    offlineError,
  ]);
  pagination.retry();
  await respond(['b']);
  expect(currentState()).toBe('a b ongoing');
  expect(requests).toEqual(['chess 0 0', 'chess 0 0', 'chess 1 1', 'chess 1 1']);
});

test('a refetch replaces all items, and ignores a pending response for the old ones', async () => {
  const { pagination, requests, respond, respondToLast, currentState } = setUp();
  pagination.open('chess');
  await respond(['a', 'b', 'c', 'd', 'e']);
  pagination.loadMore();
  pagination.refetch();
  await respondToLast(['new', 'a']);
  expect(currentState()).toBe('new a ongoing');
  await respond(['late']);
  expect(currentState()).toBe('new a ongoing');
  pagination.loadMore();
  await respond(['b']);
  expect(currentState()).toBe('new a b ongoing');
  expect(requests).toEqual(['chess 0 0', 'chess 1 5', 'chess 0 0', 'chess 1 2']);
});

test('a failed refetch keeps the items and the retry for a failed page', async () => {
  const { pagination, requests, respond, currentState } = setUp();
  pagination.open('chess');
  await respond(['a']);
  pagination.loadMore();
  await respond(offlineError);
  const refetchResult = pagination.refetch();
  await Promise.all([expect(refetchResult).rejects.toBe(offlineError), respond(offlineError)]);
  expect(currentState()).toBe('a nextPageError');
  pagination.retry();
  await respond(['b']);
  expect(currentState()).toBe('a b ongoing');
  expect(requests).toEqual(['chess 0 0', 'chess 1 1', 'chess 0 0', 'chess 1 1']);
});

test('ignores responses to the previous search', async () => {
  const { pagination, respond, currentState } = setUp();
  pagination.open('chess');
  await respond(['a']);
  pagination.loadMore();
  pagination.open('go');
  expect(currentState()).toBe(' loadingFirstPage');
  await respond(['late']);
  await respond(offlineError);
  expect(currentState()).toBe(' firstPageError');
});

test('skips and repeats no item after some were changed or removed', async () => {
  const { pagination, requests, respond, currentState } = setUp();
  pagination.open('chess');
  await respond(['a', 'b']);
  pagination.remove('a');
  pagination.remove('unknown');
  pagination.change('b', () => 'B');
  pagination.loadMore();
  await respond(['B', 'c']);
  expect(currentState()).toBe('B c ongoing');
  for (const item of ['B', 'c']) pagination.remove(item);
  expect(currentState()).toBe(' loadingFirstPage');
  await respond(['d']);
  expect(currentState()).toBe('d ongoing');
  expect(requests).toEqual(['chess 0 0', 'chess 1 1', 'chess 2 1']);
});

test('loads the next page if one has no visible items, up to a limit', async () => {
  const { pagination, requests, respond, currentState } = setUp((group) => group !== 'current');
  pagination.open('chess');
  await respond(['current']);
  await respond(['a']);
  expect(currentState()).toBe('a ongoing');
  pagination.loadMore();
  while (requests.length < 7) await respond(['a']);
  await respond(['a']);
  expect([currentState(), requests.at(-1)]).toEqual(['a completed', 'chess 6 6']);
});

test('reports an empty list', async () => {
  const { pagination, respond, currentState } = setUp();
  pagination.open('chess');
  await respond([]);
  expect(currentState()).toBe(' noItemsFound');
});
