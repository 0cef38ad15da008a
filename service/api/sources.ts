import type { Context } from './operation';

type Addresses = Pick<Context, 'address'>;

const isFull = (address: string) => /^https?:/.test(address);

/** The full address of something that the company keeps below its own. */
export const addressOf = (source: string, { address }: Addresses) =>
  source === '' || isFull(source) ? source : address(source);

/** What the company keeps of an address: nothing of its own, and nothing that was only signed. */
export function sourceOf(address: string, context: Addresses): string {
  const base = context.address('');
  if (address.startsWith(base)) return address.slice(base.length).replace(/\?.*/, '');
  return isFull(address) ? address : '';
}
