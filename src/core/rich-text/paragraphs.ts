import { BlockTreeBuilder, type VisibleMessage } from './blockTreeBuilder';
import { parseRawContent } from './parseRawContent';

/**
 * The most recently rendered messages. Scrolling back and forth renders the same ones repeatedly.
 */
const cachedParagraphs = new Map<string, VisibleMessage>();
const CACHE_SIZE = 500;

/** Returns the paragraphs of a message. A very long message is folded. */
export function foldedMessage(message: string): VisibleMessage {
  const foldedText =
    cachedParagraphs.get(message) ?? new BlockTreeBuilder(parseRawContent(message)).build();
  // Move the message to the end, so that the least recently rendered one is deleted first.
  cachedParagraphs.delete(message);
  cachedParagraphs.set(message, foldedText);
  for (const oldestText of cachedParagraphs.keys()) {
    if (cachedParagraphs.size <= CACHE_SIZE) break;
    cachedParagraphs.delete(oldestText);
  }
  return foldedText;
}

export const unfoldedMessage = (message: string): VisibleMessage =>
  new BlockTreeBuilder(parseRawContent(message), true).build();

/** Whether a message has any text. Spaces count. */
export function hasRichTextContent(message: string): boolean {
  return foldedMessage(message).paragraphs.some(({ children }) =>
    children.some(({ text }) => text !== ''),
  );
}
