/*
 * Checks how links from outside travel through `receiveLinks` to a page: unwrapping, dropping
 * duplicates, waiting for the start and for the sign-in. `startWith` plays the start of the app
 * with an optional first link, and later links arrive through `linkListeners`. The tests then read
 * the open pages and popups with `openApp`.
 */
import { Capacitor } from '@capacitor/core';
import { beforeEach, expect, it, vi } from 'vitest';
import { appLinks, browser } from '#/core/device';
import { MemoryBackend } from '#/core/network/memoryBackend';
import { preferences } from '#/core/preferences/preferences';
import { sleep } from '#/core/sleep';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
// Load this module before the tests. The app loads it only with the first link.
import '#/navigation/links/openLink';
import { AppNavigator } from '#/navigation/navigator';
import { pageTable } from '#/navigation/pages/pageTable';
import { memoryExternalApps } from '#/platform/memory/externalApps';
import { listeners } from '#/platform/memory/listeners';
import { routes } from '../routes';
import { openPendingLink } from './openAfterStart';
import { receiveLinks } from './receiveLinks';

const server = 'https://acme.teams.morvane.example';
const linkListeners = listeners<string>();
let backend: MemoryBackend;

beforeEach(async () => {
  // Makes the app run as a website on the company's host, unless a test overrides it.
  vi.stubGlobal('location', new URL(server));
  backend = new MemoryBackend({});
  pageTable.replace(routes);
  await preferences().set('isLoggedIn', true);
  // Start-up isn't over yet: `startWith` replaces this page with the main page.
  appNavigator.replace(new AppNavigator(AppRouteInfo.branding()));
});

async function startWith(link?: string): Promise<void> {
  // Delivers the first link to the listener as well as through `initial`, so that the same link
  // arrives by both ways.
  const onLink = (listener: (link: string) => void) => {
    if (link) listener(link);
    return linkListeners.add(listener);
  };
  appLinks.replace({ initial: async () => link, onLink });
  void receiveLinks();
  await waitForLinks();
  appNavigator().replaceAll([AppRouteInfo.main()]);
  await waitForLinks();
}

const waitForLinks = () => sleep(0);
const openApp = () =>
  appNavigator().openEntries.map(({ route }) => String(route).replace('AppRouteInfo.', ''));

// The path alone would open nothing more. With the query, the link no longer ends with the
// dashboard's path, so `openAfterStart` doesn't skip it.
it('opens the page for the browser’s URL, including the query', async () => {
  await startWith(`${server}/home/dashboard?profileView=NDI%3D`);
  expect(openApp()).toEqual([
    'main(initialBottomTab: null)',
    'userProfileSheet(userId: 42, face: null)',
  ]);
});

it.each(['home//', 'home/unknown'])(
  'doesn’t open /%s in a new tab, which would start the app again',
  async (path) => {
    const externalApps = memoryExternalApps();
    browser.replace(externalApps.browser);
    await startWith(`${server}/${path}`);
    // Closing the page is the moment when an unknown section could go to the browser.
    appNavigator().pop();
    await waitForLinks();
    expect(externalApps.opened).toEqual([]);
    expect(openApp()).toEqual(['main(initialBottomTab: null)']);
  },
);

it('opens a link again when it is tapped again, but ignores a simultaneous duplicate', async () => {
  await startWith();
  // Within a round, `openingLinks` swallows the second call. By the next round the link has left
  // the set, so it opens again.
  for (const _ of [1, 2]) {
    linkListeners.call(`${server}/chef/home/leaderboard`);
    linkListeners.call(`${server}/chef/home/leaderboard`);
    await waitForLinks();
    expect(openApp()).toEqual(['main(initialBottomTab: null)', 'leaderboardPage()']);
    appNavigator().pop();
  }
});

it('opens only pages of the company from a link inside another link', async () => {
  const externalApps = memoryExternalApps();
  browser.replace(externalApps.browser);
  await startWith();
  // The first two aren't URLs of a backend, so they are dropped. The third is on another host than
  // the app, but still counts as a backend.
  for (const innerLink of [
    'https://stranger.example/',
    'tel:+15550100',
    'https://teams.morvane.example/home/leaderboard',
  ])
    linkListeners.call(`${server}/?link=${encodeURIComponent(innerLink)}`);
  await waitForLinks();
  expect(externalApps.opened).toEqual([]);
  expect(openApp()).toEqual(['main(initialBottomTab: null)', 'leaderboardPage()']);
});

it('opens and reports the link that started the native app only once', async () => {
  // Outside the website, the first link is also reported to the backend.
  vi.stubGlobal('location', new URL('https://localhost'));
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true);
  await preferences().set('baseURL', server);
  const link = `${server}/home/leaderboard`;
  await startWith(link);
  expect(openApp()).toEqual(['main(initialBottomTab: null)', 'leaderboardPage()']);
  // Requires exactly one request, although the link came twice.
  expect(backend.sentBodies).toMatchObject([{ variables: { params: { link } } }]);
});

it('opens a link once after the sign-in that it requires', async () => {
  await preferences().set('isLoggedIn', false);
  await startWith(`${server}/home/helpCenter`);
  expect(openApp()).toEqual(['login()']);
  await preferences().set('isLoggedIn', true);
  // `openPendingLink` clears the link before opening it, so the second round finds none and shows
  // just the main page.
  for (const pages of [
    ['main(initialBottomTab: null)', 'helpCenter()'],
    ['main(initialBottomTab: null)'],
  ]) {
    appNavigator().replaceAll([AppRouteInfo.main()]);
    await openPendingLink();
    expect(openApp()).toEqual(pages);
  }
});
