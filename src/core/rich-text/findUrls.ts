interface FoundUrl {
  readonly start: number;
  readonly end: number;
  readonly url: string;
}

/**
 * Matches URLs, and email addresses with or without "mailto:". Parentheses belong to a URL if they
 * open inside it, as in "/wiki/Mercury_(planet)". Of all letters, only Latin ones belong to a URL, because
 * Chinese and Japanese text can follow it without a space.
 */
const urlPattern =
  /https?:\/\/[-\p{Script=Latin}0-9.]+(?::\d+)?(?:\/(?:[-\p{Script=Latin}0-9+&@#/%=~_|!:,.;]+|\([^\s()]*\))*)?(?:\?[-\p{Script=Latin}0-9+&@#/%=~_|!:,.;]*)?|(?:mailto:)?[a-z0-9._%+-]{1,64}@[a-z0-9.-]{1,255}\.[a-z]{2,}/giu;

export function findUrls(text: string): readonly FoundUrl[] {
  if (!text.includes('@') && !text.includes('://')) return [];
  return [...text.matchAll(urlPattern)].map(({ 0: match, index: start }) => {
    // Punctuation at the end belongs to the sentence, not to the URL.
    const urlText = match.replace(/(?<![.,;:!])[.,;:!]+$/, '');
    const url = /^(https?|mailto):/i.test(urlText) ? urlText : `mailto:${urlText}`;
    return { start, end: start + urlText.length, url };
  });
}
