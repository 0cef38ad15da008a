import type { OperationContext } from './operation';

type UrlContext = Pick<OperationContext, 'baseUrl'>;

const isAbsoluteUrl = (url: string) => /^https?:/.test(url);

/** Returns the full URL of a stored path. Other URLs stay as they are. */
export const toUrl = (source: string, { baseUrl }: UrlContext) =>
  source === '' || isAbsoluteUrl(source) ? source : baseUrl(source);

/** Shortens a URL for storing: the backend's own URLs lose the base URL and the signature. */
export function toStoredSource(url: string, context: UrlContext): string {
  const base = context.baseUrl('');
  if (url.startsWith(base)) return url.slice(base.length).replace(/\?.*/, '');
  return isAbsoluteUrl(url) ? url : '';
}
