import { parseUrl } from '#/core/urls/url';
import { AppDeeplinkReceived } from '../appState';

/**
 * Parses a link that completes a single sign-on. It either names the backend, or is the URL that returns the
 * session. Returns `undefined` for any other link.
 */
export function parseSignOnLink(link: string): AppDeeplinkReceived | undefined {
  const url = parseUrl(link);
  if (!url) return undefined;
  const segments = url.pathname.split('/');
  const ssoToken = segments.at(-1);
  const baseUrl = url.searchParams.get('base_url');
  if (baseUrl) return new AppDeeplinkReceived({ baseUrl, ssoToken });
  if (!segments.includes('justlogin-sso')) return undefined;
  return new AppDeeplinkReceived({ baseUrl: url.origin, ssoToken, ssoURL: url.href });
}
