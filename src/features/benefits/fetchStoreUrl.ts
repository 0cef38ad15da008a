import { run } from '#/core/operations/run';
import { parseUrl } from '#/core/urls/url';
import { fetchStoreLandingPage } from '#/models/account/operations';
import type { StoreLandingPage } from '#/models/account/records';

/** Finds the way into the rewards store, which is a website of its own. */
export async function fetchStoreUrl(isCouponsAndDeals: boolean): Promise<StoreLandingPage> {
  const store = await run(fetchStoreLandingPage);
  return isCouponsAndDeals
    ? store.copyWith({ landingPage: addDealsFilter(store.landingPage) })
    : store;
}

/** The store opens with all its products, unless the address already says where to begin. */
function addDealsFilter(landingPage: string): string {
  const address = parseUrl(landingPage);
  if (!address) return '';
  if (!address.searchParams.has('redirect_url')) {
    address.searchParams.append('redirect_url', 'collections/all');
  }
  return address.href;
}
