import { session } from '#/core/session/session';
import { joinUrl } from '#/core/urls/url';
import { AppRouteInfo } from '#/models/navigation';

/** A page of the company's website, which opens signed in. */
export function websiteRoute(path: string, { isAppBar = true } = {}): AppRouteInfo {
  const { href: webUrl } = joinUrl(session().baseUrl, path);
  return AppRouteInfo.appWebView({ webUrl, isAuth: true, isAppBar });
}
