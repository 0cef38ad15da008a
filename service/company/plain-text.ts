/** The words of a post or comment, without what stands behind them. */
export const plainText = (message: string): string =>
  JSON.parse(message)
    .blocks.map(({ text }: { text: string }) => text)
    .join('\n');

/** Plain text as the rich text of a post. Nothing in it is taken for markup. */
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
