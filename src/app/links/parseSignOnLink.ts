import { parseUrl } from '#/core/urls/url';
import { AppDeeplinkReceived } from '../appState';

/**
 * Reads a link that ends a single sign-on: it names the backend to ask, or is itself the address that
 * gives the session. Any other link gives nothing.
 */
export function parseSignOnLink(link: string): AppDeeplinkReceived | undefined {
  const url = parseUrl(link);
  if (!url) return undefined;
  const steps = url.pathname.split('/');
  const ssoToken = steps.at(-1);
  const baseUrl = url.searchParams.get('base_url');
  if (baseUrl) return new AppDeeplinkReceived({ baseUrl, ssoToken });
  if (!steps.includes('justlogin-sso')) return undefined;
  return new AppDeeplinkReceived({ baseUrl: url.origin, ssoToken, ssoURL: url.href });
}
