import { SUPPORT_SITE } from '#/core/config/environment';
import { preferences } from '#/core/preferences/preferences';
import { parseUrl } from '#/core/urls/url';

/** The remote configuration can override the support website. */
export const supportSiteUrl = () => preferences().get('helpCenterUrl') || SUPPORT_SITE;

/** The form for new support requests, on the same website. */
export function supportRequestUrl(): string {
  const site = parseUrl(supportSiteUrl());
  return site ? new URL('/support/tickets/new', site).href : '';
}
