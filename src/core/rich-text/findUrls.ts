interface FoundUrl {
  readonly start: number;
  readonly end: number;
  /** Where it leads. */
  readonly url: string;
}

/**
 * A web address, or an e-mail address with or without its "mailto:". Brackets belong to a web address if
 * they open within it, as in "/wiki/Mercury_(planet)".
 */
const urlPattern =
  /https?:\/\/[-a-z0-9.]+(?::\d+)?(?:\/(?:[-a-z0-9+&@#/%=~_|!:,.;]+|\([^\s()]*\))*)?(?:\?[-a-z0-9+&@#/%=~_|!:,.;]*)?|(?:mailto:)?[a-z0-9._%+-]{1,64}@[a-z0-9.-]{1,255}\.[a-z]{2,}/gi;

/** Finds the addresses that people type into a text. */
export function findUrls(text: string): readonly FoundUrl[] {
  if (!text.includes('@') && !text.includes('://')) return [];
  return [...text.matchAll(urlPattern)].map(({ 0: match, index: start }) => {
    // What ends a sentence is no part of the address that ends it.
    const found = match.replace(/(?<![.,;:!])[.,;:!]+$/, '');
    const url = /^(https?|mailto):/i.test(found) ? found : `mailto:${found}`;
    return { start, end: start + found.length, url };
  });
}
