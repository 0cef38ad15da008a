import { parseRawContent } from './parseRawContent';

/** Returns the text of a stored message, with a line for each paragraph. */
export const plainText = (message: string): string =>
  parseRawContent(message)
    .blocks.map(({ text }) => text)
    .join('\n');
