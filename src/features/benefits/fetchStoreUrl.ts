import { run } from '#/core/operations/run';
import { parseUrl } from '#/core/urls/url';
import { fetchStoreLandingPage } from '#/models/account/operations';
import type { StoreLandingPage } from '#/models/account/records';

/** Loads the URL of the rewards store, which signs the user in. */
export async function fetchStoreUrl(isCouponsAndDeals: boolean): Promise<StoreLandingPage> {
  const store = await run(fetchStoreLandingPage);
  return isCouponsAndDeals
    ? store.copyWith({ landingPage: addDealsFilter(store.landingPage) })
    : store;
}

/** Opens the store with all products, unless the URL already names a page. */
function addDealsFilter(landingPage: string): string {
  const url = parseUrl(landingPage);
  if (!url) return '';
  if (!url.searchParams.has('redirect_url')) {
    url.searchParams.append('redirect_url', 'collections/all');
  }
  return url.href;
}
