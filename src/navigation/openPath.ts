import { joinAddress } from '#/core/addresses/address';
import { session } from '#/core/session/session';
import { AppRouteInfo } from '#/models/navigation';
import { openAppPath } from '#/views/web/appPaths';
import { appNavigator } from './appNavigator';

interface Options {
  /** For menus that have a way to sign out: what happens once the user has confirmed it. */
  readonly signOut?: () => void;
}

/** Goes where an in-app path leads, such as "/leaderboard". Ends when the page there has closed. */
export async function openPath(path: string, { signOut = () => {} }: Options = {}): Promise<void> {
  let closed: Promise<unknown> | undefined;
  openAppPath(path, {
    push(page) {
      closed = appNavigator().push(page);
    },
    showBottomSheet: (question) => void appNavigator().showBottomSheet(question),
    signOut,
    websiteBase: session().baseUrl,
  });
  await closed;
}

/** The page of the website on which colleagues are recognised. Ends when it has closed. */
export async function openAppreciateFeed(): Promise<void> {
  const webUrl = joinAddress(session().baseUrl, '/home/appreciate-feed');
  await appNavigator().push(AppRouteInfo.appWebView({ webUrl, isAuth: true, isAppBar: false }));
}
