import { equals } from '#/core/records/equality';
import { text } from '#/messages/text';
import { appNavigator } from './appNavigator';
import { confirm } from './confirm';
import { pathSegments, routeForPath } from './routePaths';
import { websiteRoute } from './websiteRoute';

interface Options {
  /** For menus that have a way to sign out: what happens once the user has confirmed it. */
  readonly signOut?: () => void;
}

/**
 * Goes where menus, quick links and replies lead by a short path, which is a page's address: such as
 * "/leaderboard". An unknown one does nothing, and neither does one that leads to the page on top. Ends
 * when the page there has closed.
 */
export async function openPath(path: string, { signOut }: Options = {}): Promise<void> {
  if (path === 'logout') return askToSignOut(signOut);
  const isStore = path === '/rewardStore';
  const page = isStore
    ? websiteRoute('/home/redemption/catalog')
    : routeForPath(pathSegments(path));
  // Beside the pages of a wide window stands the way to them, which may be pressed twice.
  if (page && !equals(page, appNavigator().root.top?.route)) await appNavigator().push(page);
}

/** The page of the website on which colleagues are recognised. Ends when it has closed. */
export async function openAppreciateFeed(): Promise<void> {
  await appNavigator().push(websiteRoute('/home/appreciate-feed', { isAppBar: false }));
}

async function askToSignOut(signOut: (() => void) | undefined): Promise<void> {
  const isSure = await confirm({
    title: text('areYouSure'),
    message: text('you_will_be_returned_to_login'),
    mainButtonTitle: text('logout'),
    inSheet: true,
  });
  if (isSure) signOut?.();
}
