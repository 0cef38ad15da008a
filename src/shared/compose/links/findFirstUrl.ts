import { findUrls } from '#/core/rich-text/findUrls';

/** Matches URLs, but neither parts of email addresses nor the "nchen.de" in "münchen.de". */
const urlPattern =
  /(?<![\p{Script=Latin}\w/\-?=%.@])(?![\w.%+-]{1,64}@)(?:(?:https?|ftp):\/\/)?[\w/\-?=%.]+\.[\p{Script=Latin}\w/\-?=%.]+/giu;

/** Returns whether a match looks like a website, unlike "3.5" and "9 a.m.". */
const isWebsiteUrl = (url: string) => /^(\w+:\/\/|[^/?]*\.[a-z]{2})/i.test(url);

/**
 * Returns the first URL in a text, without the punctuation after it. If it begins with "https://", it has the
 * same end as the link in the published text.
 */
export function findFirstUrl(text: string): string {
  const match = [...text.matchAll(urlPattern)].find(([url]) => isWebsiteUrl(url));
  if (!match) return '';
  const [word = ''] = text.slice(match.index).split(/\s/, 1);
  const [link] = findUrls(word);
  return link?.start === 0 && /^http/i.test(link.url)
    ? link.url
    : match[0].replace(/(?<!\.)\.+$/, '');
}
