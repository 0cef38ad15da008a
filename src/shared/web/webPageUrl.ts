import { isWebsitePage } from '#/core/session/backendUrls';
import { session } from '#/core/session/session';
import { parseUrl } from '#/core/urls/url';

export interface WebPageRoute {
  readonly webUrl: string;
  /** Whether the page belongs to the company's website and needs the session token. */
  readonly isAuth: boolean;
  readonly queryParams?: Readonly<Record<string, unknown>>;
}

/** Returns the URL to load, or `undefined` if it isn't a web page, such as a `javascript:` URL. */
export function webPageUrl({ webUrl, isAuth, queryParams }: WebPageRoute): URL | undefined {
  const url = parseUrl(webUrl);
  if (url?.protocol !== 'https:' && url?.protocol !== 'http:') return undefined;
  if (!isAuth) return url;
  // Uploaded files must not open as pages of the company.
  if (session().isBackendUrl(url) && !isWebsitePage(url)) return undefined;
  const parameters = Object.entries(queryParams ?? {}).map(([name, value]) => [
    name,
    String(value),
  ]);
  return session().signedInUrl(url, Object.fromEntries(parameters));
}
