import { type BaseBlock, isMention } from './baseBlock';

/**
 * Splits a paragraph before each line that can have a direction of its own. Lines without letters, such as emoji,
 * stay with the line above.
 */
export function linesByDirection(pieces: readonly BaseBlock[]): readonly (readonly BaseBlock[])[] {
  const text = pieces[0]?.text ?? '';
  const starts = Array.from(text.matchAll(/\n(?=.*\p{L})/gu), ({ index }) => index + 1);
  let line: BaseBlock[] = [];
  const lines = [line];
  let next = 0;
  for (const piece of pieces) {
    let rest = piece;
    for (; next < starts.length; next++) {
      const start = starts[next] as number;
      if (start >= rest.end) break;
      if (start > rest.start) {
        // A mention shows its whole name in each of its pieces.
        if (rest.entityTypes.some(isMention)) break;
        line.push(rest.copyWith({ end: start }));
        rest = rest.copyWith({ start });
      }
      line = [];
      lines.push(line);
    }
    line.push(rest);
  }
  return lines;
}
