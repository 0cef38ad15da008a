import { appServerUrl } from '#/platform/appServerUrl';
import { pendingDeepLink } from './links/pendingDeepLink';
import type { AppNavigator } from './navigator';
import { routePath } from './routePaths';

type NavigationTrail = AppNavigator['openEntries'];

/** Returns the path of the top page that has one. Native apps have no visible URL. */
export function currentBrowserPath(trail: NavigationTrail): string | undefined {
  if (!appServerUrl()) return undefined;
  const topPath = trail.map(pagePath).findLast((path) => path);
  const isSignedOut = trail[0]?.route?.variant === 'login';
  return topPath ?? (isSignedOut ? pathBeforeSignIn() : undefined);
}

export const pagePath = ({ route }: NavigationTrail[number]) => route && routePath(route);

/** Returns the path of the link that will open after the sign-in, so that a reload doesn't lose it. */
function pathBeforeSignIn(): string {
  const { pathname = '/', search = '' } = pendingDeepLink().value ?? {};
  return pathname.replace(/^.*?(?=\/home\/)/, '') + search;
}

export const browserTitle = (trail: NavigationTrail) => trail.findLast(({ title }) => title)?.title;
