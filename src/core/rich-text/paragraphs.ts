import { BlockTreeBuilder, type VisibleMessage } from './blockTreeBuilder';
import { readContent } from './readContent';

/** The messages drawn last: scrolling back and forth draws the same ones again and again. */
const drawn = new Map<string, VisibleMessage>();
const ROOM = 500;

/** A message, ready to be drawn. One that would fill many screens is folded. */
export function foldedMessage(message: string): VisibleMessage {
  const folded = drawn.get(message) ?? new BlockTreeBuilder(readContent(message)).build();
  // The one that was not drawn for longest makes room.
  drawn.delete(message);
  drawn.set(message, folded);
  for (const oldest of drawn.keys()) {
    if (drawn.size <= ROOM) break;
    drawn.delete(oldest);
  }
  return folded;
}

/** All of a message that may be folded elsewhere. */
export const unfoldedMessage = (message: string): VisibleMessage =>
  new BlockTreeBuilder(readContent(message), true).build();

/** Whether there is anything to read; blanks count. */
export function richTextHasText(message: string): boolean {
  return foldedMessage(message).paragraphs.some(({ children }) =>
    children.some(({ text }) => text !== ''),
  );
}
