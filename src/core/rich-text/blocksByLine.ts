import { linesByDirection } from '#/core/format/linesByDirection';
import { type BaseBlock, isMention } from './baseBlock';

/** Splits the parts of a paragraph into the lines that `linesByDirection` returns. */
export function blocksByLine(blocks: readonly BaseBlock[]): readonly (readonly BaseBlock[])[] {
  let end = 0;
  const ends = linesByDirection(blocks[0]?.text ?? '').map((line) => (end += line.length));
  let line: BaseBlock[] = [];
  const lines = [line];
  let nextIndex = 0;
  for (const block of blocks) {
    let restOfBlock = block;
    for (; nextIndex < ends.length; nextIndex++) {
      const start = ends[nextIndex] as number;
      if (start >= restOfBlock.end) break;
      if (start > restOfBlock.start) {
        // Don't split a mention. Each piece would show the whole name.
        if (restOfBlock.entityTypes.some(isMention)) break;
        line.push(restOfBlock.copyWith({ end: start }));
        restOfBlock = restOfBlock.copyWith({ start });
      }
      line = [];
      lines.push(line);
    }
    line.push(restOfBlock);
  }
  return lines;
}
