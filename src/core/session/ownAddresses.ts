import { parseAddress } from '#/core/addresses/address';
import { AppEnvironment, Flavor } from '#/core/config/environment';

/** Companies have addresses of their own on these hosts and below them. */
const deployment: readonly string[] = Object.values(Flavor).map(({ host }) => host);

const defaultOrigin = () => new URL(AppEnvironment.webAppBaseUrl()).origin;

/**
 * Whether an address belongs to the service, as seen from the base address in use. Only the server
 * that the build itself names may do without https: it is the company played on this machine.
 */
export function isOwnAddress(address: string | URL, baseUrl: string): boolean {
  const url = parseAddress(String(address));
  if (!url) return false;
  if (url.origin === defaultOrigin()) return true;
  return url.protocol === 'https:' && url.origin === parseAddress(baseUrl)?.origin;
}

/** Whether a link from outside may name this address as the company's backend. */
export function isKnownBackend(address: string): boolean {
  const url = parseAddress(address);
  if (!url) return false;
  if (url.origin === defaultOrigin()) return true;
  const isListed = deployment.some((host) => url.host === host || url.host.endsWith(`.${host}`));
  return url.protocol === 'https:' && isListed;
}
