import { linesByDirection } from '#/core/format/linesByDirection';
import { type BaseBlock, isMention } from './baseBlock';

/** Splits the parts of a paragraph into the lines that `linesByDirection` returns. */
export function blocksByLine(blocks: readonly BaseBlock[]): readonly (readonly BaseBlock[])[] {
  let end = 0;
  const ends = linesByDirection(blocks[0]?.text ?? '').map((line) => (end += line.length));
  let line: BaseBlock[] = [];
  const lines = [line];
  let next = 0;
  for (const block of blocks) {
    let rest = block;
    for (; next < ends.length; next++) {
      const start = ends[next] as number;
      if (start >= rest.end) break;
      if (start > rest.start) {
        // Don't split a mention. Each piece would show the whole name.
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
