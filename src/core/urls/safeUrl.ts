import { parseUrl } from './url';

const safeSchemes = new Set(['http:', 'https:', 'mailto:', 'tel:']);

/**
 * Parses a URL. Returns `undefined` if it isn't safe to open outside the app, such as a
 * "javascript:" URL in a post.
 */
export function safeUrl(text: string): URL | undefined {
  const url = parseUrl(text);
  return url && safeSchemes.has(url.protocol) ? url : undefined;
}

/** Parses a link that a user has typed, possibly without "https://". */
export const safeTypedUrl = (link: string): URL | undefined =>
  safeUrl(link) ?? safeUrl(`https://${link.trim()}`);
