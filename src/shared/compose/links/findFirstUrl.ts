import { findUrls } from '#/core/rich-text/findUrls';

/**
 * Of a page: what stands before or behind the "@" of an e-mail address is none, nor is the "nchen.de" in
 * "münchen.de".
 */
const urlPattern =
  /(?<![\p{Script=Latin}\w/\-?=%.@])(?![\w.%+-]{1,64}@)(?:(?:https?|ftp):\/\/)?[\w/\-?=%.]+\.[\w/\-?=%.]+/giu;

/** No website's name ends as "3.5" and "9 a.m." do. */
const isWebsiteUrl = (address: string) => /^(\w+:\/\/|[^/?]*\.[a-z]{2})/i.test(address);

/**
 * The address of the first page that a text names. One that begins with "https://" goes as far as the
 * link that the text will have there.
 */
export function findFirstUrl(text: string): string {
  const match = [...text.matchAll(urlPattern)].find(([address]) => isWebsiteUrl(address));
  if (!match) return '';
  const [word = ''] = text.slice(match.index).split(/\s/, 1);
  const [link] = findUrls(word);
  return link?.start === 0 && /^http/i.test(link.url) ? link.url : match[0];
}
