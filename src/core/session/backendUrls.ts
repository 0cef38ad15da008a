import { AppEnvironment, Flavor } from '#/core/config/environment';

/** The hosts of all environments. Companies can have their own subdomains. */
const backendHosts: readonly string[] = Object.values(Flavor).map(({ host }) => host);

/** Don't compare origins. A "blob:" URL has the origin of the page that created it. */
const isSameServer = (a: URL, b: URL) => a.protocol === b.protocol && a.host === b.host;

const isDefaultBackend = (url: URL) => isSameServer(url, new URL(AppEnvironment.webAppBaseUrl()));

/**
 * Whether a URL belongs to the user's backend. Only the default backend of the build may use http,
 * for example the local backend.
 */
export function isBackendUrl(url: URL, baseUrl: URL): boolean {
  return isDefaultBackend(url) || (url.protocol === 'https:' && isSameServer(url, baseUrl));
}

/** Whether an untrusted link may choose this URL as the user's backend. */
export function isKnownBackend(url: URL): boolean {
  if (isDefaultBackend(url)) return true;
  const { protocol, host } = url;
  const isListed = backendHosts.some(
    (knownHost) => host === knownHost || host.endsWith(`.${knownHost}`),
  );
  return protocol === 'https:' && isListed;
}

/** Matches a decoded path segment without slashes, leading dots or encoded characters. */
const safePathSegment = /^(?!\s*\.)[\p{L}\p{M}\p{N} !$&'()*+,:=@_~.-]*$/u;

/**
 * Whether a URL of the backend is a page of the company's website. All other paths may contain
 * uploaded files. Ambiguous paths are rejected, because some servers decode a path before they
 * resolve "..", and some cut it off at a ";".
 */
export function isWebsitePage({ pathname }: URL): boolean {
  if (!/^\/(chef\/)?(home|integration)(\/|$)/.test(pathname)) return false;
  try {
    return pathname
      .split('/')
      .every((segment) => safePathSegment.test(decodeURIComponent(segment)));
  } catch {
    return false;
  }
}
