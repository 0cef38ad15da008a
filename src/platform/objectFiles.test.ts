import { afterEach, expect, test, vi } from 'vitest';
import { openObjectFiles } from './objectFiles';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('without a database, as where the user blocks the site’s data, the app still has its objects', async () => {
  const files = openObjectFiles('LocalUserData');
  await files.put(7, new Uint8Array([1, 2]));
  expect(await files.list()).toEqual([new Uint8Array([1, 2])]);
  await files.clear();
  expect(await files.list()).toEqual([]);
});

test('a database that never opens doesn’t hold the app up', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('indexedDB', { open: () => ({}) });
  const listed = openObjectFiles('LocalUserData').list();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await listed).toEqual([]);
});
