import { AppLogger } from '#/core/logging/appLogger';
import { run } from '#/core/operations/run';
import { preferences } from '#/core/preferences/preferences';
import { isWebsitePage } from '#/core/session/backendUrls';
import { session } from '#/core/session/session';
import { openBrowserUrl } from '#/core/urls/openBrowserUrl';
import { safeTypedUrl } from '#/core/urls/safeUrl';
import { joinUrl } from '#/core/urls/url';
import { AppRouteInfo } from '#/models/navigation';
import { updateInternalTracking } from '#/models/notifications/operations';
import { appNavigator } from '#/navigation/appNavigator';
import { openSection } from './linkRules';
import { pendingDeepLink } from './pendingDeepLink';

export interface LinkOptions {
  /** The link may leave out the address of the company's website. */
  readonly allowsRelative?: boolean;
  /** The backend wants to know which notifications are opened. */
  readonly fromNotification?: boolean;
}

/** Goes where a link leads: to a page of the app, of the website, or out of the app. */
export async function openLink(link: string, options: LinkOptions = {}): Promise<void> {
  const { allowsRelative = false, fromNotification = false } = options;
  const navigator = appNavigator();
  if (!link) return void navigator.push(AppRouteInfo.pageNotFound());
  const isWhole = !allowsRelative || /^https?:/i.test(link);
  const address = isWhole ? safeTypedUrl(link) : joinUrl(session().baseUrl, link);
  const isOurs = address !== undefined && session().isServiceUrl(address);
  const isLoggedIn = preferences().get('isLoggedIn');
  const isAtSignIn = navigator.root.pages.value[0]?.route.variant === 'login';
  // The main page is about to take the place of all others, and would close what opens now.
  if (isOurs && isLoggedIn && isAtSignIn) return pendingDeepLink().set(address);
  const isForWebsite = address !== undefined && isHandledByWebsite(address);
  if (isForWebsite && session().isBackendUrl(address)) {
    const page = { webUrl: address.href, isAuth: true, isAppBar: true };
    return void navigator.push(AppRouteInfo.appWebView(page));
  }
  if (!isLoggedIn) {
    if (isOurs) pendingDeepLink().set(address);
    // A sign-in that has begun isn't interrupted.
    if (isAtSignIn) return;
    await preferences().clearSession();
    return navigator.replaceAll([AppRouteInfo.login()]);
  }
  if (!address) return;
  AppLogger.info(`Url:: ${address}`, 'LinkNavigator');
  if (fromNotification) reportOpened(address);
  // Other websites have a "/home/" as well.
  const isOpened = isOurs && !isForWebsite && (await openSection(address));
  if (!isOpened) await openBrowserUrl(address.href);
}

/** The operators decide which links the website answers itself, for everybody. */
function isHandledByWebsite(address: URL): boolean {
  if (!isWebsitePage(address)) return false;
  const patterns = preferences().get('deeplinkUrlPattern');
  return patterns.some((pattern) => {
    try {
      return new RegExp(pattern).test(address.href);
    } catch {
      return false;
    }
  });
}

function reportOpened(url: URL): void {
  const params = Object.fromEntries(url.searchParams);
  run(updateInternalTracking, { link: url.href, params }).catch(() => {});
}
