import { expect, it } from 'vitest';
import { browser } from '#/core/device';
import { memoryOutside } from '#/platform/memory/outside';
import { openBrowserUrl } from './openBrowserUrl';

it.each([
  ['https://help.example/start', true],
  ['mailto:help@help.example', true],
  ['https://teams.example/sso?base_url=https://stranger.example', false],
  ['javascript:alert(1)', false],
  ['intent://scan/#Intent;scheme=zxing;end', false],
  ['', false],
])('%s leaves the app: %s', async (address, isOpened) => {
  const outside = memoryOutside();
  browser.replace(outside.browser);
  expect(await openBrowserUrl(address)).toBe(isOpened);
  expect(outside.opened).toEqual(isOpened ? [address] : []);
});
