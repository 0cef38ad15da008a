import type { Context } from './operation';

type Addresses = Pick<Context, 'address'>;

const isFull = (address: string) => /^https?:/.test(address);

/** Returns the full URL of a stored path. Other URLs stay as they are. */
export const addressOf = (source: string, { address }: Addresses) =>
  source === '' || isFull(source) ? source : address(source);

/** Shortens a URL for storing: the backend's own URLs lose the base URL and the signature. */
export function sourceOf(address: string, context: Addresses): string {
  const base = context.address('');
  if (address.startsWith(base)) return address.slice(base.length).replace(/\?.*/, '');
  return isFull(address) ? address : '';
}
