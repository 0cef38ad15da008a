import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';

/**
 * If the app has its own page for a URL of the website, closes the web page and opens that page above the
 * main page. Returns whether it did.
 */
export function openNativeScreen(url: URL): boolean {
  const navigator = appNavigator();
  const main = AppRouteInfo.main();
  if (url.href.includes('/home/dashboard')) {
    // Keep an open main page, so that it keeps its scroll position.
    if (!navigator.popUntil('main')) navigator.replaceAll([main]);
    return true;
  }
  const screen = screenFor(url);
  if (!screen) return false;
  // Open the page in a new task, after the entries of the web page have been removed from the browser history.
  if (navigator.popUntil('main')) setTimeout(() => navigator.push(screen));
  else navigator.replaceAll([main, screen]);
  return true;
}

function screenFor({ href, searchParams }: URL): AppRouteInfo | undefined {
  if (href.includes('/home/appreciatelist/award/')) {
    return AppRouteInfo.appreciateScreen();
  }
  if (!href.includes('/home/redemption/order-history')) return undefined;
  const orderId = searchParams.get('order_id');
  return orderId ? AppRouteInfo.orderHistoryScreen({ orderId }) : undefined;
}
