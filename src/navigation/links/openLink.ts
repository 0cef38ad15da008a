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
  /** Whether the link may be a path on the company's website. */
  readonly allowsRelative?: boolean;
  /** Whether to report the opened notification to the backend. */
  readonly fromNotification?: boolean;
}

/** Opens a link in the app, on the company's website or in the browser. */
export async function openLink(link: string, options: LinkOptions = {}): Promise<void> {
  const { allowsRelative = false, fromNotification = false } = options;
  const navigator = appNavigator();
  if (!link) return void navigator.push(AppRouteInfo.pageNotFound());
  const isAbsolute = !allowsRelative || /^https?:/i.test(link);
  const address = isAbsolute ? safeTypedUrl(link) : joinUrl(session().baseUrl, link);
  const isServiceUrl = address !== undefined && session().isAnyBackendUrl(address);
  const isLoggedIn = preferences().get('isLoggedIn');
  const isAtSignIn = navigator.root.pages.value[0]?.route.variant === 'login';
  // The main page is about to replace all pages, including one that opens now.
  if (isServiceUrl && isLoggedIn && isAtSignIn) return pendingDeepLink().set(address);
  const isForWebsite = address !== undefined && isHandledByWebsite(address);
  if (isForWebsite && session().isBackendUrl(address)) {
    const page = { webUrl: address.href, isAuth: true, isAppBar: true };
    return void navigator.push(AppRouteInfo.appWebView(page));
  }
  if (!isLoggedIn) {
    if (isServiceUrl) pendingDeepLink().set(address);
    // Don't interrupt a sign-in.
    if (isAtSignIn) return;
    await preferences().clearSession();
    return navigator.replaceAll([AppRouteInfo.login()]);
  }
  if (!address) return;
  AppLogger.info(`Url:: ${address}`, 'LinkNavigator');
  if (fromNotification) reportOpenedNotification(address);
  // Other websites may also use "/home/" in their paths.
  const isOpened = isServiceUrl && !isForWebsite && (await openSection(address));
  if (!isOpened) await openBrowserUrl(address.href);
}

/** Whether the remote configuration leaves this link to the website. */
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

function reportOpenedNotification(url: URL): void {
  const params = Object.fromEntries(url.searchParams);
  run(updateInternalTracking, { link: url.href, params }).catch(() => {});
}
