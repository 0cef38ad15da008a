import { isWebsitePage } from '#/core/session/backendUrls';
import { session } from '#/core/session/session';
import { parseUrl } from '#/core/urls/url';

export interface WebPageRoute {
  readonly webUrl: string;
  /** The page belongs to the company's website and opens signed in. */
  readonly isAuth: boolean;
  readonly queryParams?: Readonly<Record<string, unknown>>;
}

/** What the web page loads, or nothing where the address is no page: a script is an address too. */
export function webPageUrl({ webUrl, isAuth, queryParams }: WebPageRoute): URL | undefined {
  const url = parseUrl(webUrl);
  if (url?.protocol !== 'https:' && url?.protocol !== 'http:') return undefined;
  if (!isAuth) return url;
  // What people have uploaded doesn't open as a page of the company's.
  if (session().isBackendUrl(url) && !isWebsitePage(url)) return undefined;
  const parameters = Object.entries(queryParams ?? {}).map(([name, value]) => [
    name,
    String(value),
  ]);
  return session().signedInUrl(url, Object.fromEntries(parameters));
}
