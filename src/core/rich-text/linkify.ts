/** A piece of plain text, and where it leads if it is an address. */
export interface TextPiece {
  readonly text: string;
  readonly address?: string;
}

/** A web address, or an e-mail address with or without its "mailto:". */
const addresses =
  /https?:\/\/[-a-z0-9.]+(?::\d+)?(?:\/[-a-z0-9+&@#/%=~_|!:,.;]*)?(?:\?[-a-z0-9+&@#/%=~_|!:,.;]*)?|(?:mailto:)?[a-z0-9._%+-]{1,64}@[a-z0-9.-]{1,255}\.[a-z]{2,}/gi;

/** Finds the addresses that people type into a text. */
export function linkify(text: string): readonly TextPiece[] {
  if (!text.includes('@') && !text.includes('://')) return [{ text }];
  const pieces: TextPiece[] = [];
  let end = 0;
  for (const { 0: match, index } of text.matchAll(addresses)) {
    // What ends a sentence is no part of the address that ends it.
    const found = match.replace(/(?<![.,;:!])[.,;:!]+$/, '');
    if (index > end) pieces.push({ text: text.slice(end, index) });
    pieces.push(/^https?:/i.test(found) ? { text: found, address: found } : mail(found));
    end = index + found.length;
  }
  if (end < text.length) pieces.push({ text: text.slice(end) });
  return pieces;
}

function mail(found: string): TextPiece {
  const name = found.replace(/^mailto:/i, '');
  return { text: name, address: `mailto:${name}` };
}
