import { parseUrl } from './url';

const safeSchemes = new Set(['http:', 'https:', 'mailto:', 'tel:']);

/** The address if it is safe to open outside the app. Posts can hold any address, also a script. */
export function safeUrl(address: string): URL | undefined {
  const url = parseUrl(address);
  return url && safeSchemes.has(url.protocol) ? url : undefined;
}

/** The same for links that people have typed, who may leave out how an address begins. */
export const safeTypedUrl = (link: string): URL | undefined =>
  safeUrl(link) ?? safeUrl(`https://${link.trim()}`);
