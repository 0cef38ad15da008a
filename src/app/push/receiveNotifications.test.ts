/*
 * Follows push messages from their raw data to the page they open. The table checks how a
 * notification is read from a message; the other tests send and tap messages through in-memory
 * services and compare the navigator's stack. Those services must be replaced before
 * openTappedNotifications and showIncomingMessages run, because these subscribe to whichever
 * services are current.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { localNotifications, pushMessages } from '#/core/device';
import { MemoryBackend } from '#/core/network/memoryBackend';
import { preferences } from '#/core/preferences/preferences';
import { sleep } from '#/core/sleep';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
// Load this module before the tests. The app loads it only with the first link.
import '#/navigation/links/openLink';
import { AppNavigator } from '#/navigation/navigator';
import { pageTable } from '#/navigation/pages/pageTable';
import { memoryLocalNotifications, memoryPushMessages } from '#/platform/memory/messages';
import { routes } from '../routes';
import { isReloading } from '../start/isReloading';
import { appNotificationFromMessage } from './appNotification';
import { openTappedNotifications, showIncomingMessages } from './receiveNotifications';

const message = (data: object) => ({ id: '1', title: 'Hi', body: 'There', data: { ...data } });

beforeEach(async () => {
  new MemoryBackend({});
  await preferences().set('isLoggedIn', true);
  pageTable.replace(routes);
  // Starts on the branding page, where links have to wait until a test puts the main page in
  // place.
  appNavigator.replace(new AppNavigator(AppRouteInfo.branding()));
});

// Title "Hi" and body "There" are the fallbacks. The empty body in the second row stays empty,
// since only a missing or null text is replaced.
it.each([
  ['nothing', {}, { title: 'Hi', message: 'There', deepLink: '' }],
  ['its own texts', { title: 'Ana', body: '' }, { title: 'Ana', message: '', deepLink: '' }],
  ['a link', { action_link: '/home/x' }, { deepLink: '/home/x' }],
  ['a nested link', { data: { action_link: '/home/x' } }, { deepLink: '/home/x' }],
  ['a nested link as text', { data: '{"action_link":"/home/x"}' }, { deepLink: '/home/x' }],
  ['a nested text', { data: 'x' }, { deepLink: '' }],
])('reads a message whose data contains %s', (_, data, expected) => {
  expect(appNotificationFromMessage(message(data))).toMatchObject(expected);
});

it('shows messages that arrive while the app is open, and opens their page on tap', async () => {
  const push = memoryPushMessages();
  const shownNotifications = memoryLocalNotifications();
  pushMessages.replace(push);
  localNotifications.replace(shownNotifications);
  openTappedNotifications();
  await showIncomingMessages();
  appNavigator().replaceAll([AppRouteInfo.main()]);

  push.send(message({ action_link: 'home/leaderboard' }));
  expect(shownNotifications.shown).toMatchObject([{ title: 'Hi', body: 'There' }]);
  // Hands back the payload exactly as it was shown, so the link must survive being written to JSON
  // and parsed again.
  shownNotifications.tap(shownNotifications.shown[0]?.payload ?? '');
  await vi.waitFor(() => expect(pages()).toEqual(['main', 'leaderboardPage']));
  // Without a link, the tap leads to the dashboard, which closes the leaderboard and leaves only
  // the main page.
  push.tap(message({}));
  await vi.waitFor(() => expect(pages()).toEqual(['main']));
});

it('opens the notification that started the app once the main page is ready', async () => {
  // Refusing permission stops messages from being shown, but taps are subscribed to separately and
  // must still work.
  const push = memoryPushMessages({ isAllowed: false });
  pushMessages.replace(push);
  openTappedNotifications();
  await showIncomingMessages();
  push.tap(message({ action_link: 'home/leaderboard' }));
  // Gives a premature navigation time to happen, so the unchanged stack means something.
  await sleep(0);
  expect(pages()).toEqual(['branding']);
  appNavigator().replaceAll([AppRouteInfo.main()]);
  await vi.waitFor(() => expect(pages()).toEqual(['main', 'leaderboardPage']));

  // While the app reloads all pages in a new language, it opens notifications only afterwards.
  isReloading().set(true);
  push.tap(message({ action_link: 'home/helpCenter' }));
  await sleep(0);
  appNavigator().replaceAll([AppRouteInfo.branding()]);
  // The end of the reload is not enough. The link waits on the branding page until the main page
  // returns.
  isReloading().set(false);
  await sleep(0);
  expect(pages()).toEqual(['branding']);
  appNavigator().replaceAll([AppRouteInfo.main()]);
  await vi.waitFor(() => expect(pages()).toEqual(['main', 'helpCenter']));
});

/**
 * Defined after the tests that use it, which works because their callbacks run once the module has
 * loaded.
 */
const pages = () => appNavigator().root.pages.value.map(({ route }) => route.variant);
