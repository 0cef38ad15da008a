import { expect, it } from 'vitest';
import type { AppRouteInfo } from '#/models/navigation';
import { openNativeScreen } from './nativeScreens';

const website = 'https://teams.example/chef/home';

/** What is open afterwards, above a web page that lies on these pages. */
function openedFrom(address: string, ...below: string[]): string[] {
  let open = [...below, 'appWebView'];
  const names = (pages: readonly AppRouteInfo[]) => pages.map(({ variant }) => variant);
  openNativeScreen(new URL(address), {
    pop: () => open.pop(),
    push: (page) => open.push(...names([page])),
    replaceAll: (pages) => {
      open = names(pages);
    },
    popUntil(variant) {
      const place = open.lastIndexOf(variant);
      if (place >= 0) open.length = place + 1;
      return place >= 0;
    },
    beforeBack: () => () => {},
  });
  return open;
}

it.each([
  [`${website}/dashboard?webview=true`, ['main']],
  [`${website}/appreciatelist/award/7`, ['main', 'appreciateScreen']],
  [`${website}/redemption/order-history?order_id=12`, ['main', 'orderHistoryScreen']],
  [`${website}/redemption/order-history?order_id=`, ['main', 'helpCenter', 'appWebView']],
  [`${website}/redemption/catalog`, ['main', 'helpCenter', 'appWebView']],
])('%s leads to %s', (address, pages) => {
  expect(openedFrom(address, 'main', 'helpCenter')).toEqual(pages);
});

it('puts the main page below the screen where there was none', () => {
  const pages = openedFrom(`${website}/appreciatelist/award/7`, 'login');
  expect(pages).toEqual(['main', 'appreciateScreen']);
});
