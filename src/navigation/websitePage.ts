import { joinAddress } from '#/core/addresses/address';
import { session } from '#/core/session/session';
import { AppRouteInfo } from '#/models/navigation';

/** A page of the company's website, which opens signed in. */
export function websitePage(path: string, { isAppBar = true } = {}): AppRouteInfo {
  const { href: webUrl } = joinAddress(session().baseUrl, path);
  return AppRouteInfo.appWebView({ webUrl, isAuth: true, isAppBar });
}
