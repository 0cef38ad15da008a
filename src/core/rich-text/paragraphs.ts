import { BlockTreeBuilder, type VisibleMessage } from './blockTreeBuilder';
import { parseRawContent } from './parseRawContent';

/** The messages drawn last: scrolling back and forth draws the same ones again and again. */
const cachedParagraphs = new Map<string, VisibleMessage>();
const CACHE_SIZE = 500;

/** A message, ready to be drawn. One that would fill many screens is folded. */
export function foldedMessage(message: string): VisibleMessage {
  const folded =
    cachedParagraphs.get(message) ?? new BlockTreeBuilder(parseRawContent(message)).build();
  // The one that was not drawn for longest makes room.
  cachedParagraphs.delete(message);
  cachedParagraphs.set(message, folded);
  for (const oldest of cachedParagraphs.keys()) {
    if (cachedParagraphs.size <= CACHE_SIZE) break;
    cachedParagraphs.delete(oldest);
  }
  return folded;
}

/** All of a message that may be folded elsewhere. */
export const unfoldedMessage = (message: string): VisibleMessage =>
  new BlockTreeBuilder(parseRawContent(message), true).build();

/** Whether there is anything to read; blanks count. */
export function hasRichTextContent(message: string): boolean {
  return foldedMessage(message).paragraphs.some(({ children }) =>
    children.some(({ text }) => text !== ''),
  );
}
