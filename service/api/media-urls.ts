import type { OperationContext } from './operation';

type UrlContext = Pick<OperationContext, 'baseUrl'>;

const isAbsoluteUrl = (address: string) => /^https?:/.test(address);

/** Returns the full URL of a stored path. Other URLs stay as they are. */
export const toUrl = (source: string, { baseUrl }: UrlContext) =>
  source === '' || isAbsoluteUrl(source) ? source : baseUrl(source);

/** Shortens a URL for storing: the backend's own URLs lose the base URL and the signature. */
export function toStoredSource(address: string, context: UrlContext): string {
  const base = context.baseUrl('');
  if (address.startsWith(base)) return address.slice(base.length).replace(/\?.*/, '');
  return isAbsoluteUrl(address) ? address : '';
}
