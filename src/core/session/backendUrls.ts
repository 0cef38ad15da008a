import { AppEnvironment, Flavor } from '#/core/config/environment';

/** Companies have addresses of their own on these hosts and below them. */
const backendHosts: readonly string[] = Object.values(Flavor).map(({ host }) => host);

/** Not by their origins: a "blob:" address has that of the page which made it. */
const isSameServer = (a: URL, b: URL) => a.protocol === b.protocol && a.host === b.host;

const isDefaultBackend = (address: URL) =>
  isSameServer(address, new URL(AppEnvironment.webAppBaseUrl()));

/**
 * Whether an address belongs to the service, as seen from the base address in use. Only the server
 * that the build itself names may do without https: it is the company played on this machine.
 */
export function isBackendUrl(address: URL, baseUrl: URL): boolean {
  return (
    isDefaultBackend(address) || (address.protocol === 'https:' && isSameServer(address, baseUrl))
  );
}

/** Whether a link from outside may name this address as the company's backend. */
export function isKnownBackend(address: URL): boolean {
  if (isDefaultBackend(address)) return true;
  const { protocol, host } = address;
  const isListed = backendHosts.some((known) => host === known || host.endsWith(`.${known}`));
  return protocol === 'https:' && isListed;
}

/** A word or an id, decoded: nothing in it ends a path, leads up or has yet to be decoded once more. */
const safePathSegment = /^(?!\s*\.)[\p{L}\p{M}\p{N} !$&'()*+,:=@_~.-]*$/u;

/**
 * Whether an address below a backend's is a page of the company's website. All others may hold what its
 * people have uploaded. A path that servers could read in several ways is none, wherever it seems to
 * lead: some decode it before they look for "..", some cut it at a ";".
 */
export function isWebsitePage({ pathname }: URL): boolean {
  if (!/^\/(chef\/)?(home|integration)(\/|$)/.test(pathname)) return false;
  try {
    return pathname.split('/').every((step) => safePathSegment.test(decodeURIComponent(step)));
  } catch {
    return false;
  }
}
