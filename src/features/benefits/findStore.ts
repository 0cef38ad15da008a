import { parseAddress } from '#/core/addresses/address';
import { run } from '#/core/operations/run';
import { fetchStoreLandingPage } from '#/models/account/operations';
import type { StoreLandingPage } from '#/models/account/records';

/** Finds the way into the rewards store, which is a website of its own. */
export async function findStore(isCouponsAndDeals: boolean): Promise<StoreLandingPage> {
  const store = await run(fetchStoreLandingPage);
  return isCouponsAndDeals
    ? store.copyWith({ landingPage: withAllDeals(store.landingPage) })
    : store;
}

/** The store opens with all its products, unless the address already says where to begin. */
function withAllDeals(landingPage: string): string {
  const address = parseAddress(landingPage);
  if (!address) return '';
  if (!address.searchParams.has('redirect_url')) {
    address.searchParams.append('redirect_url', 'collections/all');
  }
  return address.href;
}
