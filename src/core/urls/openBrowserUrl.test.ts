import { expect, it, vi } from 'vitest';
import { browser } from '#/core/device';
import { memoryExternalApps } from '#/platform/memory/externalApps';
import { openBrowserUrl } from './openBrowserUrl';

it.each([
  ['https://help.example/start', true],
  ['mailto:help@help.example', true],
  ['https://teams.example/sso?base_url=https://stranger.example', false],
  ['javascript:alert(1)', false],
  ['intent://scan/#Intent;scheme=zxing;end', false],
  ['', false],
])('%s can be opened outside the app: %s', async (url, isOpened) => {
  const externalApps = memoryExternalApps();
  browser.replace(externalApps.browser);
  expect(await openBrowserUrl(url)).toBe(isOpened);
  expect(externalApps.opened).toEqual(isOpened ? [url] : []);
});

it('opens a page only once after a double tap, but tries again if that failed', async () => {
  vi.useFakeTimers();
  const externalApps = memoryExternalApps();
  const { open } = externalApps.browser;
  const responses = [false, true, true];
  const isOpened = async (url: URL) => (await open(url)) && (responses.shift() ?? true);
  browser.replace({ ...externalApps.browser, open: isOpened });
  const tapTwice = () => Promise.all([openBrowserUrl(store), openBrowserUrl(store)]);
  const store = 'https://store.example/';

  expect(await tapTwice()).toEqual([false, false]);
  expect(await tapTwice()).toEqual([true, true]);
  expect(externalApps.opened).toHaveLength(2);
  await vi.advanceTimersByTimeAsync(1000);
  expect(await openBrowserUrl(store)).toBe(true);
  expect(externalApps.opened).toHaveLength(3);
  vi.useRealTimers();
});
