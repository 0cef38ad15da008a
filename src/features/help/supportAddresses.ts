import { parseAddress } from '#/core/addresses/address';
import { SUPPORT_SITE } from '#/core/config/environment';
import { preferences } from '#/core/preferences/preferences';

/** The operators can name a support site of their own. */
export const supportSiteAddress = () => preferences().get('helpCenterUrl') || SUPPORT_SITE;

/** Where a request is written down, on the same site. */
export function supportRequestAddress(): string {
  const site = parseAddress(supportSiteAddress());
  return site ? new URL('/support/tickets/new', site).href : '';
}
