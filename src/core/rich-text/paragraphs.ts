import { BlockTreeBuilder, type ParagraphBlock } from './blockTreeBuilder';
import { readContent } from './readContent';

/** The messages drawn last: scrolling back and forth draws the same ones again and again. */
const drawn = new Map<string, readonly ParagraphBlock[]>();
const ROOM = 500;

/** A message, ready to be drawn. */
export function paragraphsOf(message: string): readonly ParagraphBlock[] {
  const paragraphs = drawn.get(message) ?? new BlockTreeBuilder(readContent(message)).build();
  // The one that was not drawn for longest makes room.
  drawn.delete(message);
  drawn.set(message, paragraphs);
  for (const oldest of drawn.keys()) {
    if (drawn.size <= ROOM) break;
    drawn.delete(oldest);
  }
  return paragraphs;
}

/** Whether there is anything to read; blanks count. */
export function richTextHasText(message: string): boolean {
  return paragraphsOf(message).some(({ children }) => children.some(({ text }) => text !== ''));
}
