import { equals } from '#/core/records/equality';
import { findReplacement } from './findReplacement';
import { joinLines } from './lines';
import type { MentionText } from './mentionText';

type Lines = readonly MentionText[];

/**
 * A paragraph of an edited text, with the index of the original paragraph. The index is missing if
 * the paragraph is new.
 */
export interface ParagraphMatch {
  readonly newText: MentionText;
  readonly oldIndex?: number;
}

/**
 * The number of original paragraphs that are compared with a changed line, if others were added or
 * removed next to it.
 */
const MAX_SEARCH_DISTANCE = 5;

/**
 * Finds the original of each paragraph in an edited text: the one with the same text, or else the
 * one at the same position. An original paragraph may have several lines.
 */
export function matchParagraphs(before: readonly Lines[], after: Lines): readonly ParagraphMatch[] {
  const unmatchedIndexes = new Set(before.keys());
  const indexesByText = new Map<string, number[]>();
  for (const [oldIndex, [first]] of before.entries()) {
    const text = first?.text ?? '';
    const equalIndexes = indexesByText.get(text);
    if (equalIndexes) equalIndexes.push(oldIndex);
    else indexesByText.set(text, [oldIndex]);
  }
  const isMatch = (oldIndex: number, index: number) =>
    unmatchedIndexes.has(oldIndex) &&
    before[oldIndex]?.every((line, lineIndex) => equals(line, after[index + lineIndex]));

  const pairs: ParagraphMatch[] = [];
  let changedLines: MentionText[] = [];
  let lastMatch = -1;
  const matchChangedLines = () => {
    const unmatchedGap: number[] = [];
    for (let oldIndex = lastMatch + 1; unmatchedIndexes.has(oldIndex); oldIndex++)
      unmatchedGap.push(oldIndex);
    const matches = matchByPosition(changedLines, unmatchedGap, before);
    for (const { oldIndex } of matches)
      if (oldIndex !== undefined) unmatchedIndexes.delete(oldIndex);
    pairs.push(...matches);
    changedLines = [];
  };

  for (let index = 0; index < after.length; ) {
    const candidates = indexesByText.get(after[index]?.text ?? '') ?? [];
    while (candidates.length > 0 && !unmatchedIndexes.has(candidates[0] as number))
      candidates.shift();
    // If several paragraphs have the same text, take the next one.
    const oldIndex = [lastMatch + 1, ...candidates.slice(0, 1)].find((candidate) =>
      isMatch(candidate, index),
    );
    if (oldIndex === undefined) {
      changedLines.push(after[index++] as MentionText);
      continue;
    }
    unmatchedIndexes.delete(oldIndex);
    if (changedLines.length > 0) matchChangedLines();
    const lines = before[oldIndex] as Lines;
    pairs.push({ newText: joinLines(lines), oldIndex });
    lastMatch = oldIndex;
    index += lines.length;
  }
  if (changedLines.length > 0) matchChangedLines();
  return pairs;
}

function matchByPosition(
  lines: Lines,
  unmatchedGap: readonly number[],
  before: readonly Lines[],
): readonly ParagraphMatch[] {
  const lineCounts = unmatchedGap.map((oldIndex) => before[oldIndex]?.length ?? 0);
  if (lineCounts.reduce((sum, count) => sum + count, 0) === lines.length) {
    let end = 0;
    return unmatchedGap.map((oldIndex, index) => {
      const start = end;
      end += lineCounts[index] ?? 0;
      return { newText: joinLines(lines.slice(start, end)), oldIndex };
    });
  }
  let nextIndex = 0;
  return lines.map((line) => {
    const nearbyIndexes = unmatchedGap.slice(nextIndex, nextIndex + MAX_SEARCH_DISTANCE);
    const index = nearbyIndexes.findIndex((oldIndex) =>
      isMostlyEqual(joinLines(before[oldIndex] ?? []), line),
    );
    if (index < 0) return { newText: line };
    nextIndex += index + 1;
    return { newText: line, oldIndex: nearbyIndexes[index] };
  });
}

function isMostlyEqual({ text: before }: MentionText, { text }: MentionText): boolean {
  const { start, end } = findReplacement(before, text);
  const unchangedCount = before.length - (end - start);
  return unchangedCount > 0 && 2 * unchangedCount >= Math.max(before.length, text.length);
}
