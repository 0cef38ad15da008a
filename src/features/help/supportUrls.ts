import { SUPPORT_SITE } from '#/core/config/environment';
import { preferences } from '#/core/preferences/preferences';
import { parseUrl } from '#/core/urls/url';

/** The operators can name a support site of their own. */
export const supportSiteUrl = () => preferences().get('helpCenterUrl') || SUPPORT_SITE;

/** Where a request is written down, on the same site. */
export function supportRequestUrl(): string {
  const site = parseUrl(supportSiteUrl());
  return site ? new URL('/support/tickets/new', site).href : '';
}
