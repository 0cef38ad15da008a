import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { MemoryBackend } from '#/core/network/memoryBackend';
import { preferences } from '#/core/preferences/preferences';
import { refreshRemoteConfig } from './refreshRemoteConfig';
import { remoteConfigValues } from './remoteConfigValues';

beforeEach(() => {
  vi.useFakeTimers();
  new MemoryBackend({});
});
afterEach(() => vi.useRealTimers());

it.each([
  { stored: '', seconds: 10 },
  { stored: '105', seconds: 3 },
])('waits at most $seconds s if the stored version is $stored', async ({ stored, seconds }) => {
  vi.spyOn(remoteConfigValues(), 'fetch').mockReturnValue(new Promise(() => {}));
  await preferences().set('current_version', stored);
  const startTime = Date.now();
  const configRefreshed = refreshRemoteConfig();
  await vi.runAllTimersAsync();
  expect(await configRefreshed).toHaveProperty('currentVersion', stored);
  const waitingTime = Date.now() - startTime;
  expect(waitingTime).toBeLessThanOrEqual(seconds * 1000);
  expect(waitingTime).toBeGreaterThan(seconds * 500);
});
