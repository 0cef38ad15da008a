import { Capacitor } from '@capacitor/core';
import { beforeEach, expect, it, vi } from 'vitest';
import { appLinks, browser } from '#/core/device';
import { MemoryBackend } from '#/core/network/memoryBackend';
import { preferences } from '#/core/preferences/preferences';
import { sleep } from '#/core/sleep';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
// The app fetches it with its first link.
import '#/navigation/links/openLink';
import { AppNavigator } from '#/navigation/navigator';
import { pageTable } from '#/navigation/pages/pageTable';
import { memoryExternalApps } from '#/platform/memory/externalApps';
import { listeners } from '#/platform/memory/listeners';
import { routes } from '../routes';
import { openPendingLink } from './openAfterStart';
import { receiveLinks } from './receiveLinks';

const server = 'https://acme.teams.morvane.example';
const arriving = listeners<string>();
let backend: MemoryBackend;

beforeEach(async () => {
  vi.stubGlobal('location', new URL(server));
  backend = new MemoryBackend({});
  pageTable.replace(routes);
  await preferences().set('isLoggedIn', true);
  appNavigator.replace(new AppNavigator(AppRouteInfo.branding()));
});

async function startWith(link?: string): Promise<void> {
  appLinks.replace({ initial: async () => link, onLink: arriving.add });
  void receiveLinks();
  await settled();
  appNavigator().replaceAll([AppRouteInfo.main()]);
  await settled();
}

const settled = () => sleep(0);
const open = () =>
  appNavigator().openEntries.map(({ route }) => String(route).replace('AppRouteInfo.', ''));

it('the address of a browser leads to its page, with all that it says', async () => {
  await startWith(`${server}/home/dashboard?profileView=NDI%3D`);
  expect(open()).toEqual([
    'main(initialBottomTab: null)',
    'userProfileSheet(userId: 42, face: null)',
  ]);
});

it('a link that is tapped again leads there again, but one that comes twice at once does not', async () => {
  await startWith();
  for (const _ of [1, 2]) {
    arriving.call(`${server}/chef/home/leaderboard`);
    arriving.call(`${server}/chef/home/leaderboard`);
    await settled();
    expect(open()).toEqual(['main(initialBottomTab: null)', 'leaderboardPage()']);
    appNavigator().pop();
  }
});

it('a link that carries another one leads to the company’s own pages only', async () => {
  const outside = memoryExternalApps();
  browser.replace(outside.browser);
  await startWith();
  for (const carried of [
    'https://stranger.example/',
    'tel:+15550100',
    'https://teams.morvane.example/home/leaderboard',
  ])
    arriving.call(`${server}/?link=${encodeURIComponent(carried)}`);
  await settled();
  expect(outside.opened).toEqual([]);
  expect(open()).toEqual(['main(initialBottomTab: null)', 'leaderboardPage()']);
});

it('a link that starts the app on a phone is followed and told once, though it comes twice', async () => {
  vi.stubGlobal('location', new URL('https://localhost'));
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true);
  await preferences().set('baseURL', server);
  const link = `${server}/home/leaderboard`;
  const onLink = (listener: (link: string) => void) => {
    listener(link);
    return () => {};
  };
  appLinks.replace({ initial: async () => link, onLink });
  void receiveLinks();
  await settled();
  appNavigator().replaceAll([AppRouteInfo.main()]);
  await settled();
  expect(open()).toEqual(['main(initialBottomTab: null)', 'leaderboardPage()']);
  expect(backend.sentBodies).toMatchObject([{ variables: { params: { link } } }]);
});

it('a link that needs a sign-in is opened after it, once', async () => {
  await preferences().set('isLoggedIn', false);
  await startWith(`${server}/home/helpCenter`);
  expect(open()).toEqual(['login(softLoggedOut: null)']);
  await preferences().set('isLoggedIn', true);
  for (const pages of [
    ['main(initialBottomTab: null)', 'helpCenter()'],
    ['main(initialBottomTab: null)'],
  ]) {
    appNavigator().replaceAll([AppRouteInfo.main()]);
    await openPendingLink();
    expect(open()).toEqual(pages);
  }
});
