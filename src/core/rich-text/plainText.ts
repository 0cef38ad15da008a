import { parseRawContent } from './parseRawContent';

/** The words of a stored message, a line for each paragraph. */
export const plainText = (message: string): string =>
  parseRawContent(message)
    .blocks.map(({ text }) => text)
    .join('\n');
