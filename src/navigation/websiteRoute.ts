import { session } from '#/core/session/session';
import { joinUrl } from '#/core/urls/url';
import { AppRouteInfo } from '#/models/navigation';

/** Returns the route of a page on the company's website, where the user is signed in automatically. */
export function websiteRoute(path: string, { isAppBar = true } = {}): AppRouteInfo {
  const { href: webUrl } = joinUrl(session().baseUrl, path);
  return AppRouteInfo.appWebView({ webUrl, isAuth: true, isAppBar });
}
