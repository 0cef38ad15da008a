import { equals } from '#/core/records/equality';
import { findReplacement } from './findReplacement';
import { joinLines } from './lines';
import type { MentionText } from './mentionText';

type Lines = readonly MentionText[];

/** A paragraph of an edited text, with the place of the one that it has come from. */
export interface ParagraphMatch {
  readonly words: MentionText;
  readonly from?: number;
}

/** How far a changed line looks for the paragraph that it was, where others have come or gone beside it. */
const MAX_SEARCH_DISTANCE = 5;

/**
 * Finds out which paragraph each part of an edited text was before: the one with the same words, or else the
 * one in whose place it stands. A stored paragraph may have several lines.
 */
export function matchParagraphs(before: readonly Lines[], after: Lines): readonly ParagraphMatch[] {
  const unmatchedIndexes = new Set(before.keys());
  const indexesByText = new Map<string, number[]>();
  for (const [from, [first]] of before.entries()) {
    const text = first?.text ?? '';
    const others = indexesByText.get(text);
    if (others) others.push(from);
    else indexesByText.set(text, [from]);
  }
  const isMatch = (from: number, at: number) =>
    unmatchedIndexes.has(from) &&
    before[from]?.every((line, index) => equals(line, after[at + index]));

  const pairs: ParagraphMatch[] = [];
  let changedLines: MentionText[] = [];
  let latest = -1;
  const pairChanged = () => {
    const unmatchedGap: number[] = [];
    for (let from = latest + 1; unmatchedIndexes.has(from); from++) unmatchedGap.push(from);
    const matches = matchByPosition(changedLines, unmatchedGap, before);
    for (const { from } of matches) if (from !== undefined) unmatchedIndexes.delete(from);
    pairs.push(...matches);
    changedLines = [];
  };

  for (let at = 0; at < after.length; ) {
    const candidates = indexesByText.get(after[at]?.text ?? '') ?? [];
    while (candidates.length > 0 && !unmatchedIndexes.has(candidates[0] as number))
      candidates.shift();
    // Of several with the same words, the one that comes next.
    const from = [latest + 1, ...candidates.slice(0, 1)].find((candidate) =>
      isMatch(candidate, at),
    );
    if (from === undefined) {
      changedLines.push(after[at++] as MentionText);
      continue;
    }
    unmatchedIndexes.delete(from);
    if (changedLines.length > 0) pairChanged();
    const lines = before[from] as Lines;
    pairs.push({ words: joinLines(lines), from });
    latest = from;
    at += lines.length;
  }
  if (changedLines.length > 0) pairChanged();
  return pairs;
}

/** Lines that stand where other paragraphs stood. */
function matchByPosition(
  lines: Lines,
  unmatchedGap: readonly number[],
  before: readonly Lines[],
): readonly ParagraphMatch[] {
  const heights = unmatchedGap.map((from) => before[from]?.length ?? 0);
  if (heights.reduce((sum, height) => sum + height, 0) === lines.length) {
    let end = 0;
    return unmatchedGap.map((from, index) => {
      const start = end;
      end += heights[index] ?? 0;
      return { words: joinLines(lines.slice(start, end)), from };
    });
  }
  let next = 0;
  return lines.map((line) => {
    const near = unmatchedGap.slice(next, next + MAX_SEARCH_DISTANCE);
    const index = near.findIndex((from) => isMostlyEqual(joinLines(before[from] ?? []), line));
    if (index < 0) return { words: line };
    next += index + 1;
    return { words: line, from: near[index] };
  });
}

/** At least half of the words have stayed. */
function isMostlyEqual({ text: before }: MentionText, { text }: MentionText): boolean {
  const { start, end } = findReplacement(before, text);
  const unchangedCount = before.length - (end - start);
  return unchangedCount > 0 && 2 * unchangedCount >= Math.max(before.length, text.length);
}
