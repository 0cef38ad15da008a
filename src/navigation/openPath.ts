import { equals } from '#/core/records/equality';
import { text } from '#/messages/text';
import { appNavigator } from './appNavigator';
import { confirm } from './confirm';
import { pathSegments, routeForPath } from './routePaths';
import { websiteRoute } from './websiteRoute';

interface Options {
  /** Signs the user out. Called after the user has confirmed the menu item "logout". */
  readonly signOut?: () => void;
}

/**
 * Opens the page for a path such as "/leaderboard", which comes from a menu, a quick link or the backend.
 * Does nothing if the path is unknown or its page is already on top. Resolves when the page has closed.
 */
export async function openPath(path: string, { signOut }: Options = {}): Promise<void> {
  if (path === 'logout') return askToSignOut(signOut);
  const isStore = path === '/rewardStore';
  const page = isStore
    ? websiteRoute('/home/redemption/catalog')
    : routeForPath(pathSegments(path));
  // In wide windows, the menu stays visible next to the page, so users may click the same item twice.
  if (page && !equals(page, appNavigator().root.top?.route)) await appNavigator().push(page);
}

/** Opens the website's page for recognizing colleagues, and waits until it has closed. */
export async function openAppreciateFeed(): Promise<void> {
  await appNavigator().push(websiteRoute('/home/appreciate-feed', { isAppBar: false }));
}

async function askToSignOut(signOut: (() => void) | undefined): Promise<void> {
  const isConfirmed = await confirm({
    title: text('areYouSure'),
    message: text('you_will_be_returned_to_login'),
    mainButtonTitle: text('logout'),
    inSheet: true,
  });
  if (isConfirmed) signOut?.();
}
