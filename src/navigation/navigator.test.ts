/*
 * Exercises `AppNavigator` together with real page stacks, without rendering any views. Before
 * each test, a new navigator gets the main page as its root and a tab whose stack starts with the
 * help page. The tests open and close entries, then compare the variants that remain, which change
 * synchronously. Results arrive through promises, so they are awaited separately.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { AppPopupInfo, AppRouteInfo } from '#/models/navigation';
import { AppNavigator } from './navigator';
import { type OpenPage, PageStack } from './pageStack';

const help = AppRouteInfo.helpCenter();
const group = AppRouteInfo.groupFeedScreen({ groupId: '7' });
const failedDialog = AppPopupInfo.confirmDialog({ message: 'Refused' });

let navigator: AppNavigator;
let tab: PageStack;

beforeEach(() => {
  navigator = new AppNavigator(AppRouteInfo.main());
  tab = new PageStack(help);
  // Without a second argument, this tab counts as the first one, so the back button has no other
  // tab to lead to.
  navigator.showTab(tab);
});

/**
 * Reads the observables anew, so call it again after a change.
 */
const open = () => ({
  root: navigator.root.pages.value.map(({ route }) => route.variant),
  tab: tab.pages.value.map(({ route }) => route.variant),
  popups: navigator.popups.open.value.map(({ info }) => info.variant),
});

test('pop closes the top popup, then the page above the main page, then the page of the tab', async () => {
  tab.push(group);
  const page = navigator.push(help);
  const dialog = navigator.showDialog(failedDialog);
  // The entries are two tab pages, the pushed page and the dialog. The main page isn't counted in
  // the first tab, so 4 - 1 = 3.
  expect(navigator.backCount).toBe(3);

  expect(navigator.pop()).toBe(true);
  expect(open()).toEqual({
    root: ['main', 'helpCenter'],
    tab: ['helpCenter', 'groupFeedScreen'],
    popups: [],
  });
  navigator.close(navigator.root.top as OpenPage, 'from the page');
  expect(open().root).toEqual(['main']);
  expect(open().tab).toHaveLength(2);
  navigator.pop();
  expect(open().tab).toEqual(['helpCenter']);
  // Neither stack can give up its last page.
  expect(navigator.pop()).toBe(false);
  expect(open()).toEqual({ root: ['main'], tab: ['helpCenter'], popups: [] });
  expect(await Promise.all([dialog, page])).toEqual([undefined, 'from the page']);
});

test('the back button leads from another tab to the first one, and only from there out of the app', () => {
  const otherStack = new PageStack(help);
  const openFirstTab = vi.fn(() => void navigator.showTab(tab));
  navigator.showTab(otherStack, openFirstTab);
  otherStack.push(group);
  // Array elements are evaluated in order, so `backCount` is read before `back()` and the calls
  // are counted after it. Here the main page counts too: 3 entries - 1 = 2.
  expect([navigator.backCount, navigator.back(), openFirstTab.mock.calls.length]).toEqual([
    2,
    true,
    0,
  ]);
  expect([navigator.backCount, navigator.back(), openFirstTab.mock.calls.length]).toEqual([
    1,
    true,
    1,
  ]);
  // `showTab(tab)` has cleared the way to the first tab, so a single entry is left.
  expect([navigator.backCount, navigator.back()]).toEqual([0, false]);
});

test('a sheet stays open below a new page, and closes with its own page', async () => {
  const groupResult = navigator.push(group);
  const sheet = navigator.showBottomSheet(AppPopupInfo.alert({ title: 'Leave?' }));
  navigator.push(help);
  // The sheet was opened above 2 root pages, and now there are 3. It is therefore not on top, and
  // `pop` closes the page instead.
  navigator.pop();
  expect(open()).toMatchObject({ root: ['main', 'groupFeedScreen'], popups: ['alert'] });
  navigator.popUntil('main');
  expect(open()).toMatchObject({ root: ['main'], popups: [] });
  expect(await Promise.all([groupResult, sheet.closed])).toEqual([undefined, undefined]);
});

test('a page closes together with its popups, but a covered page only with the page above it', async () => {
  const response = navigator.push(group);
  const page = navigator.root.top as OpenPage;
  navigator.showDialog(failedDialog);
  // `close` compares the page with the top of its stack only, so the dialog above doesn't stop it.
  expect(navigator.close(page, 'done')).toBe(true);
  expect(open()).toMatchObject({ root: ['main'], popups: [] });
  expect(await response).toBe('done');

  const coveredResult = navigator.push(group);
  const remainingPage = navigator.root.top as OpenPage;
  navigator.push(help);
  // The first page is already gone, and its promise keeps 'done'. The second is still covered, so
  // it only stores 'late' as its pending result.
  for (const closedPage of [page, remainingPage])
    expect(navigator.close(closedPage, 'late')).toBe(false);
  expect(open().root).toEqual(['main', 'groupFeedScreen', 'helpCenter']);
  // Removing the help page uncovers a page with a pending result, which the stack then drops in
  // the same step.
  navigator.pop();
  expect(open().root).toEqual(['main']);
  expect(await coveredResult).toBe('late');

  navigator.push(group);
  navigator.showDialog(failedDialog);
  // The route is the same, but pages are compared by identity. The old page counts as closed and
  // takes its dialog along.
  navigator.popAndPush(group);
  expect(open()).toMatchObject({ root: ['main', 'groupFeedScreen'], popups: [] });
});

test('a popup that outlives its page stays open above the others, until all pages are replaced', () => {
  navigator.push(group);
  navigator.push(help);
  navigator.showBottomSheet(AppPopupInfo.alert({ title: 'Leave?' }));
  navigator.showDialog(failedDialog, { outlivesPage: true });
  // The first step keeps 3 root pages but swaps the top one, which closes the sheet. The second
  // leaves only the main page.
  for (const closePages of [() => navigator.popAndPush(group), () => navigator.popUntil('main')]) {
    closePages();
    expect([open().popups, navigator.topEntry]).toEqual([['confirmDialog'], navigator.popups.top]);
  }
  navigator.replaceAll([AppRouteInfo.login()]);
  expect(open().popups).toEqual([]);
});

test('closing a sheet twice closes nothing else', async () => {
  const sheet = navigator.showBottomSheet(AppPopupInfo.alert({ title: 'Saving' }));
  navigator.push(help);
  navigator.showDialog(failedDialog);
  // The entry closes itself although a page and a dialog were opened after it.
  expect([sheet.close('saved'), sheet.close('again')]).toEqual([true, false]);
  expect(open()).toMatchObject({ root: ['main', 'helpCenter'], popups: ['confirmDialog'] });
  expect(await sheet.closed).toBe('saved');
});

test('equal dialogs are shown only once, unless their actions differ', async () => {
  // The second call waits for the dialog that is already open, so one `pop` settles both promises.
  const responses = [navigator.showDialog(failedDialog), navigator.showDialog(failedDialog)];
  // The new `onPressed` function makes this dialog unequal to the open one.
  navigator.showDialog(AppPopupInfo.confirmDialog({ message: 'Refused', onPressed: () => {} }));
  expect(open().popups).toHaveLength(2);
  navigator.pop();
  navigator.pop();
  await Promise.all(responses);
  navigator.showDialog(failedDialog);
  expect(open().popups).toHaveLength(1);
});

test('replacing all pages resolves their results', async () => {
  const results = [navigator.push(group), navigator.push(help), navigator.showDialog(failedDialog)];
  navigator.replaceAll([AppRouteInfo.login()]);
  expect(open()).toMatchObject({ root: ['login'], popups: [] });
  // The tabs have closed with the main page. Their pages count as covered, so that they don't refetch.
  expect(navigator.coverKind(tab.top as OpenPage)).toBe('page');
  expect(await Promise.all(results)).toEqual([undefined, undefined, undefined]);
  // An empty list is ignored, because the root needs at least one page.
  navigator.replaceAll([]);
  expect(open().root).toEqual(['login']);
  expect(navigator.popUntil('main')).toBe(false);
});

test('a leave guard can stop the back button, but popups above its page close first', () => {
  const leaveGuard = vi.fn(async () => false);
  navigator.showBottomSheet(AppPopupInfo.alert({ title: 'It waits below' }));
  navigator.push(group);
  const page = navigator.root.top as OpenPage;
  // A page can set its guard while another page covers it.
  navigator.push(help);
  const stop = page.setLeaveGuard(leaveGuard);
  // Only the guard of the top entry matters, so the unguarded help page closes at once.
  navigator.back();
  expect(open().root).toEqual(['main', 'groupFeedScreen']);
  navigator.showDialog(failedDialog);
  navigator.back();
  expect(open().popups).toEqual(['alert']);
  expect(leaveGuard).not.toHaveBeenCalled();
  navigator.back();
  expect(open().root).toEqual(['main', 'groupFeedScreen']);
  expect(leaveGuard).toHaveBeenCalledOnce();
  // Without the guard, `back` pops synchronously again.
  stop();
  navigator.back();
  expect(open().root).toEqual(['main']);
});
