/*
 * Checks that object files stay usable when the browser's database is missing or doesn't respond.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { openObjectFiles } from './objectFiles';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('keeps objects in memory if the browser has no database', async () => {
  const files = openObjectFiles('LocalUserData');
  await files.put(7, new Uint8Array([1, 2]));
  expect(await files.list()).toEqual([new Uint8Array([1, 2])]);
  await files.clear();
  expect(await files.list()).toEqual([]);
});

test('doesn’t wait long for a database that never opens', async () => {
  // Timers are faked before the files are opened, so that a time limit set during opening follows
  // the fake clock.
  vi.useFakeTimers();
  // This open request never fires an event, so without a time limit `list` would wait forever.
  vi.stubGlobal('indexedDB', { open: () => ({}) });
  const listedFiles = openObjectFiles('LocalUserData').list();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await listedFiles).toEqual([]);
});
