import { parseAddress } from './address';

const schemes = new Set(['http:', 'https:', 'mailto:', 'tel:']);

/** An address that may leave the app. They come from anybody, and a script is one too. */
export function openableAddress(address: string): URL | undefined {
  const url = parseAddress(address);
  return url && schemes.has(url.protocol) ? url : undefined;
}
