/*
 * Checks where `openLink` leads for the links that the app can meet: pages of the website, other
 * sites, malformed links, and links that arrive before the user is signed in. Each test starts
 * with a signed-in user on the main page, an in-memory backend and a browser that only records
 * URLs. The tests open a link with `openAndSettle`, let the navigation run, and then compare what
 * `openedPages` finds with the expected routes, popups, messages and external URLs.
 */
import { beforeEach, expect, it } from 'vitest';
import { browser } from '#/core/device';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { preferences } from '#/core/preferences/preferences';
import { sleep } from '#/core/sleep';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { openLink } from '#/navigation/links/openLink';
import { pendingDeepLink } from '#/navigation/links/pendingDeepLink';
import { AppNavigator } from '#/navigation/navigator';
import type { OpenPage } from '#/navigation/pageStack';
import { pageTable } from '#/navigation/pages/pageTable';
import { memoryExternalApps } from '#/platform/memory/externalApps';
import { routes } from '../routes';

const website = 'https://acme.teams.morvane.example/chef/';
/**
 * A path segment of 16 × 3 + 2 = 50 characters. The table below expects it to open as a group's
 * feed, whereas a short unknown word such as `merchandise` leads to the page for missing pages.
 */
const group = `${'0F-'.repeat(16)}ab`;

let backend: MemoryBackend;
let externalApps: ReturnType<typeof memoryExternalApps>;

// The navigator and the recorder are new for each test, so pages and URLs opened by one test can't
// appear in the next one's results.
beforeEach(async () => {
  backend = new MemoryBackend({ update_internal_tracking: jsonReply({ data: {} }) });
  externalApps = memoryExternalApps();
  browser.replace(externalApps.browser);
  // The app's real routes, so the expected strings below name the pages that users get.
  pageTable.replace(routes);
  appNavigator.replace(new AppNavigator(AppRouteInfo.main()));
  await preferences().set('isLoggedIn', true);
  await preferences().set('baseURL', website);
  await preferences().set('budget_access', true);
  await preferences().set('groupID', 'G');
});

/** Returns the pages and popups above the main page, the toast, and the URLs opened outside the app. */
function openedPages(): string[] {
  // The first page is left out, so an empty result means that the link has opened nothing on top
  // of it. Kinds come in a fixed order: pages, popups, toast, external URLs.
  const { root, popups, toast } = appNavigator();
  return [
    ...root.pages.value.slice(1).map(({ route }) => String(route)),
    ...popups.open.value.map(({ info }) => info.variant),
    ...(toast.value ? [toast.value.message] : []),
    ...externalApps.opened,
  ];
}

/**
 * Only the comment differs between the cases. The group is `G` both when the path names it and
 * when it comes from the stored `groupID`.
 */
const post = (commentId: string) =>
  `AppRouteInfo.feedDetail(item: null, postId: P, groupId: G, commentId: ${commentId}, fromScreen: from_notifications)`;
/**
 * A page of the website shown inside the app, with or without the app bar.
 */
const page = (path: string, isAppBar: boolean) =>
  `AppRouteInfo.appWebView(webUrl: ${website}home/${path}, isAuth: true, isAppBar: ${isAppBar}, queryParams: null)`;

// Each row holds a path below `home/` and what must open above the main page. For example,
// `G/post/P/comments/C` opens post `P` at comment `C`, `/post/P` has an empty group segment and
// falls back to the stored group, and `G/post` lacks the post and opens nothing.
it.each([
  ['dashboard', []],
  ['dashboard?from=mail&profileView=NDI%3D', ['commonBottomDetailsSheet']],
  ['dashboard?profileView=*', ['AppRouteInfo.pageNotFound(adminUrl: null)']],
  ['appreciate', ['AppRouteInfo.budgetPage()']],
  ['budget/pending-budget-request-list', ['AppRouteInfo.budgetRequestsPage()']],
  ['G/post/P', [post('')]],
  ['G/post/P/comments/C', [post('C')]],
  ['/post/P', [post('')]],
  ['G/post', []],
  ['leaderboard/', ['AppRouteInfo.leaderboardPage()']],
  ['redemption/order/7', []],
  ['townhall-appreciate', [page('appreciate-feed', false)]],
  ['appreciatelist/N', ['AppRouteInfo.awardDetails(nominationId: N, title: )']],
  ['appreciatelist/award/7', ['AppRouteInfo.appreciateScreen(initialIndex: 0)']],
  ['take-survey/S', [page('take-survey/S', true)]],
  ['gift-failure', ['commonBottomDetailsSheet']],
  ['merchandise', ['AppRouteInfo.pageNotFound(adminUrl: null)']],
  ['G/manage', ['AppRouteInfo.groupInformationScreen(groupId: G)']],
  [group, [`AppRouteInfo.groupFeedScreen(groupId: ${group}, listed: null)`]],
  [`${group}/more`, ['AppRouteInfo.pageNotFound(adminUrl: false)']],
])('opens home/%s as %j', async (path, expected) => {
  await openAndSettle(`home/${path}`, { allowsRelative: true });
  expect(openedPages()).toEqual(expected);
});

// The paths cover a plain return to the dashboard, a section, and a popup, since each may want to
// clear the pages above the main page.
it.each(['dashboard', 'more', 'dashboard?profileView=NDI%3D', 'budget'])(
  'home/%s doesn’t close a page with unsaved text',
  async (path) => {
    void appNavigator().push(AppRouteInfo.helpCenter());
    const page = appNavigator().root.top as OpenPage;
    // Answers every attempt to leave with a refusal, like a user who wants to keep the text.
    page.setLeaveGuard(async () => false);
    await openAndSettle(`home/${path}`, { allowsRelative: true });
    expect(appNavigator().root.pages.value).toContain(page);
  },
);

// `budget_access` is still true from the setup, so it is the disabled flag that keeps the budget
// page closed. The toast's text is the only result.
it('shows the reason if the remote configuration has disabled budgets', async () => {
  await preferences().set('are_rights_known', true);
  await preferences().set('isBudgetEnable', false);
  await preferences().set('disable_budget_message', 'Open again on Monday');
  await openAndSettle('home/budget', { allowsRelative: true });
  expect(openedPages()).toEqual(['Open again on Monday']);
});

it('opens an unknown section in the browser', async () => {
  await openAndSettle(`${website}home/new-section`);
  // Nothing may leave the app yet. The URL goes to the browser only after the user has closed the
  // page that opened first.
  expect(externalApps.opened).toEqual([]);
  appNavigator().pop();
  await waitForNavigation();
  expect(openedPages()).toEqual([`${website}home/new-section`]);
});

it.each([
  ['', ['AppRouteInfo.pageNotFound(adminUrl: null)']],
  ['https://elsewhere.example/home', ['https://elsewhere.example/home']],
  ['https://elsewhere.example/home/leaderboard', ['https://elsewhere.example/home/leaderboard']],
  ['elsewhere.example', ['https://elsewhere.example/']],
  ['javascript:alert(1)', []],
  ['https://elsewhere.example/?base_url=x', []],
])('opens %j as %j', async (link, expected) => {
  await openAndSettle(link);
  expect(openedPages()).toEqual(expected);
});

it.each([
  ['home/leaderboard', 'AppRouteInfo.leaderboardPage()'],
  ['home/guide', 'https://acme.teams.morvane.example/home/guide'],
])(
  'after a sign-in at the common URL, %s on the company’s own URL opens %s',
  async (path, page) => {
    // Without a stored URL, the company's own host must still be recognized. The pattern then
    // sends only the guide to the browser.
    await preferences().remove('baseURL');
    await preferences().set('deeplinkUrlPattern', ['/guide$']);
    await openAndSettle(`https://acme.teams.morvane.example/${path}`);
    expect(openedPages()).toEqual([page]);
  },
);

it('reports the opened notification to the backend', async () => {
  await openAndSettle('/home/leaderboard?id=7', { allowsRelative: true, fromNotification: true });
  const link = `${website}home/leaderboard?id=7`;
  // The relative link is reported as a full URL, with the `id` from its query beside it. The array
  // must match in length, so exactly one request was sent.
  expect(backend.sentBodies).toMatchObject([{ variables: { params: { link, id: '7' } } }]);
});

it('opens the sign-in page if the user is signed out, unless the website handles the link', async () => {
  await preferences().clearSession();
  // `(` isn't a valid regular expression. It must not keep the second pattern from matching.
  await preferences().set('deeplinkUrlPattern', ['(', '/guide$']);
  await openAndSettle(`${website}home/guide`);
  expect(openedPages()).toEqual([
    `AppRouteInfo.appWebView(webUrl: ${website}home/guide, isAuth: true, isAppBar: true, queryParams: null)`,
  ]);
  // None of these may count as the website's own page: the first matches no pattern, the second is
  // on another host, and the third has `/guide` only in its query.
  for (const link of [
    `${website}home/leaderboard`,
    'https://stranger.example/home/guide',
    `${website}media/download/gift.html?/guide`,
  ]) {
    // Puts the main page back, so that the sign-in page of the previous round can't satisfy this
    // one.
    appNavigator().replaceAll([AppRouteInfo.main()]);
    await openAndSettle(link);
    // Reads the whole stack, since `openedPages` would leave out a sign-in page at the bottom. A
    // second page would add a comma and fail the comparison.
    expect(String(appNavigator().root.pages.value.map(({ route }) => route))).toBe(
      'AppRouteInfo.login()',
    );
  }
});

// In the second case the user already counts as signed in, but the sign-in pages are still open.
// Both times the link must wait in `pendingDeepLink` and leave the current page on top.
it.each([
  ['the user signs in', false],
  ['the main page opens after a sign-in', true],
])('keeps a link while %s', async (_, isLoggedIn) => {
  await preferences().clearSession();
  await preferences().set('isLoggedIn', isLoggedIn);
  appNavigator().replaceAll([AppRouteInfo.login()]);
  void appNavigator().push(AppRouteInfo.loginWithPassword());
  await openAndSettle(`${website}home/leaderboard`);
  expect(appNavigator().pages.at(-1)?.route.variant).toBe('loginWithPassword');
  expect(pendingDeepLink().value?.href).toBe(`${website}home/leaderboard`);
});

/**
 * A zero delay still lets the promise callbacks that are already queued run first.
 */
const waitForNavigation = () => sleep(0);

/** Opens a link without waiting for the result, since some links resolve only when their page closes. */
async function openAndSettle(...args: Parameters<typeof openLink>): Promise<void> {
  void openLink(...args);
  await waitForNavigation();
}
