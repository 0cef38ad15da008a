import { appServerUrl } from '#/platform/appServerUrl';
import { pendingDeepLink } from './links/pendingDeepLink';
import type { AppNavigator } from './navigator';
import { routePath } from './routePaths';

type NavigationTrail = AppNavigator['openEntries'];

/** The browser's address: that of the highest open page that has one. A phone shows none. */
export function currentBrowserPath(trail: NavigationTrail): string | undefined {
  if (!appServerUrl()) return undefined;
  const own = trail.map(pagePath).findLast((address) => address);
  const isOutside = trail[0]?.route?.variant === 'login';
  return own ?? (isOutside ? pathBeforeSignIn() : undefined);
}

export const pagePath = ({ route }: NavigationTrail[number]) => route && routePath(route);

/**
 * The page that was asked for before the sign-in: kept in the address, so that reloading doesn't lose it.
 */
function pathBeforeSignIn(): string {
  const { pathname = '/', search = '' } = pendingDeepLink().value ?? {};
  return pathname.replace(/^.*?(?=\/home\/)/, '') + search;
}

export const browserTitle = (trail: NavigationTrail) => trail.findLast(({ title }) => title)?.title;
