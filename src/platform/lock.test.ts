/*
 * These tests run `createTabLock` on fake timers with a fake Web Locks manager, so minutes of
 * waiting pass instantly. Each call of `createTabLock` stands for one tab. All tabs of a test
 * share the stubbed `navigator.locks`, while each has its own queue within the page.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createTabLock } from './lock';

const MINUTE = 60_000;

function fakeLockManager() {
  let lockReleased = Promise.resolve();
  return {
    async request(_: string, { signal }: { signal: AbortSignal }, action: () => Promise<unknown>) {
      // Requests form a chain: each takes the promise of the request before it and leaves its own
      // for the next. The name is ignored, so a test can use only one lock name.
      const previousRelease = lockReleased;
      let end = () => {};
      lockReleased = new Promise((resolve) => {
        end = resolve;
      });
      // An abort before the lock is free rejects the race, so `action` is skipped. Once `action`
      // runs, an abort has no effect on it.
      const aborted = new Promise((_, reject) => signal.addEventListener('abort', reject));
      return Promise.race([previousRelease, aborted]).then(action).finally(end);
    },
  };
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('navigator', { locks: fakeLockManager() });
  // Fake timers don't drive the native `AbortSignal.timeout`, so this version uses the faked
  // `setTimeout`.
  vi.spyOn(AbortSignal, 'timeout').mockImplementation((milliseconds) => {
    const controller = new AbortController();
    setTimeout(() => controller.abort(), milliseconds);
    return controller.signal;
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test('runs the steps of a page one at a time, and doesn’t wait long for a suspended tab', async () => {
  const messages: string[] = [];
  const step = (name: string, minutes: number) => async () => {
    messages.push(`${name} begins`);
    await new Promise((resolve) => setTimeout(resolve, minutes * MINUTE));
    messages.push(`${name} ends`);
  };
  const [tab, suspendedTab] = [createTabLock(), createTabLock()];
  void tab('group 1', step('first', 2));
  void tab('group 1', step('second', 1));
  // The first step takes 2 minutes, longer than the lock timeout of 75 seconds. The second still
  // waits, because its timeout starts only when the first has finished.
  await vi.advanceTimersByTimeAsync(4 * MINUTE);
  expect(messages).toEqual(['first begins', 'first ends', 'second begins', 'second ends']);

  void suspendedTab('group 1', step('sleep', 1000));
  void tab('group 1', step('third', 1));
  // The third step gives up on the lock after 75 seconds, then runs for 60. It ends after 135 of
  // the 180 seconds.
  await vi.advanceTimersByTimeAsync(3 * MINUTE);
  expect(messages.slice(4)).toEqual(['sleep begins', 'third begins', 'third ends']);
});

test('a step can read what the previous step has written in another tab', async () => {
  const [tab, otherTab] = [createTabLock(), createTabLock()];
  let storedValue = 'nothing';
  void tab('group 1', async () => {
    // The value arrives 50 ms after the step has finished, within the 100 ms for which the lock is
    // still held.
    setTimeout(() => {
      storedValue = 'a wish';
    }, 50);
  });
  const result = otherTab('group 1', async () => storedValue);
  await vi.advanceTimersByTimeAsync(MINUTE);
  expect(await result).toBe('a wish');
});
