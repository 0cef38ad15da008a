/*
 * Checks how openNativeScreen changes the stack of open pages, using a real navigator in place of
 * the app's current one. The first group of cases starts above an open main page, the second
 * without one.
 */
import { expect, it } from 'vitest';
import { sleep } from '#/core/sleep';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { AppNavigator } from '#/navigation/navigator';
import { openNativeScreen } from './nativeScreens';

const website = 'https://teams.example/chef/home';

/**
 * Simulates a web page above these pages that navigates to a URL. Returns the pages that are open
 * afterwards.
 */
async function navigateWebPage(
  url: string,
  ...below: readonly ('main' | 'helpCenter' | 'login')[]
) {
  const navigator = new AppNavigator(AppRouteInfo.branding());
  appNavigator.replace(navigator);
  navigator.replaceAll([...below.map((name) => AppRouteInfo[name]()), AppRouteInfo.appWebView()]);
  openNativeScreen(new URL(url));
  // openNativeScreen pushes its page in a timeout after popping. Without this wait, the pages
  // would be read before 'appreciateScreen' is there.
  await sleep(0);
  return navigator.root.pages.value.map(({ route }) => route.variant);
}

// Popping to 'main' also removes 'helpCenter'. An empty order_id selects no screen, so that stack
// stays as it was.
it.each([
  [`${website}/dashboard?webview=true`, ['main']],
  [`${website}/appreciatelist/award/7`, ['main', 'appreciateScreen']],
  [`${website}/redemption/order-history?order_id=12`, ['main', 'orderHistoryScreen']],
  [`${website}/redemption/order-history?order_id=`, ['main', 'helpCenter', 'appWebView']],
  [`${website}/redemption/catalog`, ['main', 'helpCenter', 'appWebView']],
])('navigating to %s opens the pages %j', async (url, pages) => {
  expect(await navigateWebPage(url, 'main', 'helpCenter')).toEqual(pages);
});

it.each([
  [`${website}/dashboard`, ['main']],
  [`${website}/appreciatelist/award/7`, ['main', 'appreciateScreen']],
])('navigating to %s also opens the main page if it isn’t open', async (url, pages) => {
  // There is no 'main' to pop to, so the whole stack is replaced and 'login' disappears.
  expect(await navigateWebPage(url, 'login')).toEqual(pages);
});
