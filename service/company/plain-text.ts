/** Returns the text of a post or comment without formatting and links. */
export const plainText = (message: string): string =>
  JSON.parse(message)
    .blocks.map(({ text }: { text: string }) => text)
    .join('\n');

/** Converts plain text to the rich text of a post. Markup in it has no effect. */
export const asRichText = (text: string): string =>
  JSON.stringify({
    blocks: text.split('\n').map((line, index) => ({
      key: `b${index}`,
      text: line,
      type: 'unstyled',
      depth: 0,
      inlineStyleRanges: [],
      entityRanges: [],
    })),
    entityMap: {},
  });
