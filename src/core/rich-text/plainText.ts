import { readContent } from './readContent';

/** The words of a stored message, a line for each paragraph. */
export const plainText = (message: string): string =>
  readContent(message)
    .blocks.map(({ text }) => text)
    .join('\n');
