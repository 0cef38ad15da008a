import { joinAddress, parseAddress } from '#/core/addresses/address';
import { openBrowserUrl } from '#/core/addresses/openBrowserUrl';
import { AppLogger } from '#/core/logging/appLogger';
import { run } from '#/core/operations/run';
import { preferences } from '#/core/preferences/preferences';
import { session } from '#/core/session/session';
import { AppRouteInfo } from '#/models/navigation';
import { updateInternalTracking } from '#/models/notifications/operations';
import { appNavigator } from '#/navigation/appNavigator';
import { openSection } from './sections';

export interface LinkOptions {
  /** The link may leave out the address of the company's website. */
  readonly relative?: boolean;
  /** The backend wants to know which notifications are opened. */
  readonly fromNotification?: boolean;
}

/** Goes where a link leads: to a page of the app, of the website, or out of the app. */
export async function openLink(given: string, options: LinkOptions = {}): Promise<void> {
  const { relative = false, fromNotification = false } = options;
  const isWhole = !relative || /^https?:/i.test(given);
  const link = isWhole || !given ? given : joinAddress(session().baseUrl, given);
  const navigator = appNavigator();
  if (!link) return void navigator.push(AppRouteInfo.pageNotFound());
  if (opensOnWebsite(link)) {
    return void navigator.push(
      AppRouteInfo.appWebView({ webUrl: link, isAuth: true, isAppBar: true }),
    );
  }
  if (!preferences().get('isLoggedIn')) {
    await preferences().clearSession();
    if (!navigator.popUntil('login')) navigator.replaceAll([AppRouteInfo.login()]);
    return;
  }
  AppLogger.info(`Url:: ${link}`, 'LinkNavigator');
  const url = parseAddress(link);
  if (url && fromNotification) reportOpened(url);
  if (url && (await openSection(url))) return;
  await leaveApp(link);
}

/** The operators decide which links the website answers itself, for everybody. */
function opensOnWebsite(link: string): boolean {
  return preferences()
    .get('deeplinkUrlPattern')
    .some((pattern) => {
      try {
        return new RegExp(pattern).test(link);
      } catch {
        return false;
      }
    });
}

function reportOpened(url: URL): void {
  const params = Object.fromEntries(url.searchParams);
  run(updateInternalTracking, { link: url.href, params }).catch(() => {});
}

/** What the app has no page for. Some links leave out how they begin. */
async function leaveApp(link: string): Promise<void> {
  if (await openBrowserUrl(link)) return;
  if (!/^http/i.test(link)) await openBrowserUrl(`https://${link}`);
}
