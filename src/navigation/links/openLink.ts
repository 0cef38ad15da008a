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
  /** Whether a browser has opened the app with this link. A new tab would only open the app again. */
  readonly fromBrowser?: boolean;
}

/** Opens a link in the app, on the company's website or in the browser. */
export async function openLink(link: string, options: LinkOptions = {}): Promise<void> {
  const { allowsRelative = false, fromNotification = false, fromBrowser = false } = options;
  const navigator = appNavigator();
  if (!link) return void navigator.push(AppRouteInfo.pageNotFound());
  const isAbsolute = !allowsRelative || /^https?:/i.test(link);
  const url = isAbsolute ? safeTypedUrl(link) : joinUrl(session().baseUrl, link);
  const isAnyBackendUrl = url !== undefined && session().isAnyBackendUrl(url);
  const isLoggedIn = preferences().get('isLoggedIn');
  const isAtSignIn = navigator.root.pages.value[0]?.route.variant === 'login';
  // The main page is about to replace all pages, including one that opens now.
  if (isAnyBackendUrl && isLoggedIn && isAtSignIn) return pendingDeepLink().set(url);
  const isForWebsite = url !== undefined && isHandledByWebsite(url);
  if (isForWebsite && session().isBackendUrl(url)) {
    const page = { webUrl: url.href, isAuth: true, isAppBar: true };
    return void navigator.push(AppRouteInfo.appWebView(page));
  }
  if (!isLoggedIn) {
    if (isAnyBackendUrl) pendingDeepLink().set(url);
    // Don't interrupt a sign-in.
    if (isAtSignIn) return;
    await preferences().clearSession();
    return navigator.replaceAll([AppRouteInfo.login()]);
  }
  if (!url) return;
  AppLogger.info(`Url:: ${url}`, 'LinkNavigator');
  if (fromNotification) reportOpenedNotification(url);
  // Other websites may also use "/home/" in their paths.
  const isOpened = isAnyBackendUrl && !isForWebsite && (await openSection(url));
  if (!isOpened && !fromBrowser) await openBrowserUrl(url.href);
}

/** Whether the website handles this link instead of the app. The remote configuration decides this. */
function isHandledByWebsite(url: URL): boolean {
  if (!isWebsitePage(url)) return false;
  const patterns = preferences().get('deeplinkUrlPattern');
  return patterns.some((pattern) => {
    try {
      return new RegExp(pattern).test(url.href);
    } catch {
      return false;
    }
  });
}

function reportOpenedNotification(url: URL): void {
  const params = Object.fromEntries(url.searchParams);
  run(updateInternalTracking, { link: url.href, params }).catch(() => {});
}
