/*
 * Tests the main bloc together with the permission filters of the tabs and the menu, against
 * canned backend replies. Each test starts the page through `startMainPage`, then compares what
 * the user would see. The cases cover restricted companies, a failure of each request, and
 * refreshes that fail or recover.
 */
import { expect, it } from 'vitest';
import { jsonReply, MemoryBackend, type MockReplies } from '#/core/network/memoryBackend';
import { preferences } from '#/core/preferences/preferences';
import { LocalObjectStore, localObjectStore } from '#/core/store/localObjectStore';
import { filterPermitted } from '#/models/access/permissions';
import { memoryObjectFiles } from '#/platform/objectFiles';
import { type MainBloc, mainBloc } from './mainBloc';
import { MainPageInitiated, RefreshSideMenu } from './records';
import { accountItems } from './sideMenuItems';
import { bottomTabs } from './tabs';

const allFeatures = {
  awardAccess: true,
  budgetAccess: true,
  rewardStoreAccess: true,
  perksAccess: true,
};
/**
 * Wraps the flags in the envelope of the access reply. `null` stands for a company without any
 * flags.
 */
const flags = (access: object) => jsonReply({ data: { mobileAclAccess: access } });
const rejection = jsonReply({ error: { message: 'Not now' } }, { status: 500 });
/**
 * The keys are operation names. The failure test below also takes its cases from them, so a reply
 * added here is tested as a failure too.
 */
const defaultReplies = {
  mobile_acl_access: flags(allFeatures),
  get_user_details: jsonReply({ data: { user_details: { employee_user_id: 42 } } }),
  user_org_hierarchy_query_fetch: jsonReply({
    data: { fetchUserHierarchy: { success: 1, result: { my_team: [{ user_id: 7 }] } } },
  }),
};

/** The menu items to check: one for each kind of permission, and one that everybody sees. */
const checkedItems = ['/appreciations', '/myBudgets', '/orderHistory'];

/** Starts the main page with these responses. Returns the visible tabs, menu items and team members. */
async function startMainPage(replies: MockReplies) {
  // Given replies override the default for the same operation. The backend and the store must be
  // in place before the bloc sends its first request.
  new MemoryBackend({ ...defaultReplies, ...replies });
  localObjectStore.replace(new LocalObjectStore(memoryObjectFiles()));
  const bloc = mainBloc();
  // Also waits for the team, which is loaded once the browser is idle, because the start handler
  // awaits that part as well.
  await bloc.add(new MainPageInitiated());
  return { bloc, ...getVisibleItems(bloc) };
}

/**
 * Reads the permissions and the state anew at each call, so it can be called again after a
 * refresh.
 */
function getVisibleItems({ state }: MainBloc) {
  const menu = filterPermitted(accountItems).map(({ path }) => path);
  // Filtering `checkedItems` keeps their order, so the tests can compare arrays whatever else the
  // menu contains.
  return {
    tabs: filterPermitted(bottomTabs).map(({ tab }) => tab.name),
    menu: checkedItems.filter((path) => menu.includes(path)),
    team: state.myTeam.map(({ userId }) => userId),
  };
}

const allTabs = ['home', 'redeem', 'recognise', 'benefits', 'more'];
/**
 * What remains without `redeem` and `benefits`, the two tabs that need a permission.
 */
const fewTabs = ['home', 'recognise', 'more'];

it.each([
  ['all features', allFeatures, allTabs, checkedItems],
  ['no store', { ...allFeatures, rewardStoreAccess: false }, fewTabs, checkedItems],
  [
    'neither perks nor awards',
    { ...allFeatures, perksAccess: null, awardAccess: false },
    fewTabs,
    ['/myBudgets', '/orderHistory'],
  ],
  ['no features', null, fewTabs, ['/orderHistory']],
])('shows the tabs and menu items of a company with %s', async (_, access, tabs, menu) => {
  const visibleItems = await startMainPage({ mobile_acl_access: flags(access as object) });
  expect(visibleItems.tabs).toEqual(tabs);
  expect(visibleItems.menu).toEqual(menu);
});

// One operation is rejected per run, while the other two keep their default replies.
it.each(Object.keys(defaultReplies))('loads everything else if %s fails', async (operation) => {
  const { bloc, tabs, menu, team } = await startMainPage({ [operation]: rejection });
  // Without an access reply, the tabs are the same as for a company with no features.
  expect(tabs).toEqual(operation === 'mobile_acl_access' ? fewTabs : allTabs);
  expect(menu).toContain('/orderHistory');
  // Only `user_org_hierarchy_query_fetch` contains "hierarchy". In the other two runs, the team
  // must still hold user 7.
  expect(team).toEqual(operation.includes('hierarchy') ? [] : [7]);
  // The loading flag must be cleared after a failure too, otherwise the menu would stay a
  // placeholder.
  expect(bloc.state.isSideNavigationLoading).toBe(false);
});

it('keeps the menu if refreshing it fails', async () => {
  // An array gives the replies in turn: the start receives the user, the refresh the rejection.
  const { bloc, menu } = await startMainPage({
    get_user_details: [defaultReplies.get_user_details, rejection],
  });
  await bloc.add(new RefreshSideMenu());
  expect(getVisibleItems(bloc).menu).toEqual(menu);
  expect(bloc.state).toMatchObject({
    isSideNavigationLoading: false,
    getUserDetails: { employeeUserId: 42 },
  });
  // The stored ID must survive as well, since the request for the team reads it from the
  // preferences.
  expect(preferences().get('user_id')).toBe('42');
});

it('hides the retry button after pull-to-refresh has loaded the user', async () => {
  const { bloc } = await startMainPage({
    get_user_details: [rejection, defaultReplies.get_user_details],
  });
  // The first reply was a rejection, so the retry button is visible before the refresh. Without
  // this check, the test could pass without an error ever having been set.
  expect(bloc.state.onSideNavError).toBe('Retry');
  await bloc.add(new RefreshSideMenu());
  expect(bloc.state).toMatchObject({ onSideNavError: '', getUserDetails: { employeeUserId: 42 } });
});
