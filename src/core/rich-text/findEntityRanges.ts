import type { RawDraftBlock, RawDraftContent, RawDraftEntityKeyStringAny } from './rawContent';

interface EntityRange {
  readonly start: number;
  readonly end: number;
  readonly key: string;
  /** `undefined` if the message's `entityMap` doesn't contain the key. */
  readonly entity: RawDraftEntityKeyStringAny | undefined;
}

export function findEntityRanges(
  { entityRanges }: RawDraftBlock,
  { entityMap }: RawDraftContent,
): readonly EntityRange[] {
  // Offsets after an emoji count its stored length, but in the text it counts as one character.
  let surplusLength = 0;
  const ranges: EntityRange[] = [];
  for (const range of entityRanges) {
    const entity = Object.hasOwn(entityMap, range.key) ? entityMap[range.key] : undefined;
    const length = Math.trunc(range.length);
    if (entity?.type === 'emoji') {
      surplusLength += Math.max(0, length - 1);
    } else if (length > 1) {
      const start = Math.trunc(range.offset) - surplusLength;
      // Older versions stored -1 for the second mention of the same person.
      if (start >= 0) ranges.push({ start, end: start + length, key: range.key, entity });
    }
  }
  return ranges;
}
