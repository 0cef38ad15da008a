import { parseAddress } from './address';

const schemes = new Set(['http:', 'https:', 'mailto:', 'tel:']);

/** The address if it is safe to open outside the app. Posts can hold any address, also a script. */
export function openableAddress(address: string): URL | undefined {
  const url = parseAddress(address);
  return url && schemes.has(url.protocol) ? url : undefined;
}

/** The same for links that people have typed, who may leave out how an address begins. */
export const wholeAddress = (link: string): URL | undefined =>
  openableAddress(link) ?? openableAddress(`https://${link.trim()}`);
