import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';

/**
 * Where the website goes to something that the app has a screen for, the app takes over: the web
 * page closes, and the screen opens above the main page. Says whether it did.
 */
export function openNativeScreen(address: URL): boolean {
  const navigator = appNavigator();
  const main = AppRouteInfo.main();
  if (address.href.includes('/home/dashboard')) {
    // The main page keeps its scroll position.
    if (!navigator.popUntil('main')) navigator.replaceAll([main]);
    return true;
  }
  const screen = screenFor(address);
  if (!screen) return false;
  if (navigator.popUntil('main')) void navigator.push(screen);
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
