import type { RawDraftBlock, RawDraftContent, RawDraftEntityKeyStringAny } from './rawContent';

interface EntityRange {
  readonly start: number;
  readonly end: number;
  /** Names the entity in the body. */
  readonly key: string;
  /** Absent where the body has lost it. */
  readonly entity: RawDraftEntityKeyStringAny | undefined;
}

/** Where the entities of a paragraph lie in its text. */
export function findEntityRanges(
  { entityRanges }: RawDraftBlock,
  { entityMap }: RawDraftContent,
): readonly EntityRange[] {
  // An emoji stands in the text itself. It counts as one place for the entities behind it.
  let surplus = 0;
  const ranges: EntityRange[] = [];
  for (const range of entityRanges) {
    const entity = Object.hasOwn(entityMap, range.key) ? entityMap[range.key] : undefined;
    const length = Math.trunc(range.length);
    if (entity?.type === 'emoji') {
      surplus += Math.max(0, length - 1);
    } else if (length > 1) {
      const start = Math.trunc(range.offset) - surplus;
      // Older versions didn't find the place of a second mention of the same person, and stored -1.
      if (start >= 0) ranges.push({ start, end: start + length, key: range.key, entity });
    }
  }
  return ranges;
}
