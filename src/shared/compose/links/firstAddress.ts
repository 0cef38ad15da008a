import { typedAddresses } from '#/core/rich-text/typedAddresses';

/**
 * Of a page: what stands before or behind the "@" of an e-mail address is none, nor is the "nchen.de" in
 * "münchen.de".
 */
const anAddress =
  /(?<![\p{Script=Latin}\w/\-?=%.@])(?![\w.%+-]{1,64}@)(?:(?:https?|ftp):\/\/)?[\w/\-?=%.]+\.[\w/\-?=%.]+/giu;

/** No website's name ends as "3.5" and "9 a.m." do. */
const isWebsite = (address: string) => /^(\w+:\/\/|[^/?]*\.[a-z]{2})/i.test(address);

/**
 * The address of the first page that a text names. One that begins with "https://" goes as far as the
 * link that the text will have there.
 */
export function firstAddress(text: string): string {
  const found = [...text.matchAll(anAddress)].find(([address]) => isWebsite(address));
  if (!found) return '';
  const [word = ''] = text.slice(found.index).split(/\s/, 1);
  const [link] = typedAddresses(word);
  return link?.start === 0 && /^http/i.test(link.address) ? link.address : found[0];
}
