import { equals } from '#/core/records/equality';
import { difference } from './difference';
import { joined } from './lines';
import type { MentionText } from './mentionText';

type Lines = readonly MentionText[];

/** A paragraph of an edited text, with the place of the one that it has come from. */
export interface Pair {
  readonly words: MentionText;
  readonly from?: number;
}

/** How far a changed line looks for the paragraph that it was, where others have come or gone beside it. */
const NEAR = 5;

/**
 * Finds out which paragraph each part of an edited text was before: the one with the same words, or else the
 * one in whose place it stands. A stored paragraph may have several lines.
 */
export function pairedParagraphs(before: readonly Lines[], after: Lines): readonly Pair[] {
  const free = new Set(before.keys());
  const alike = new Map<string, number[]>();
  for (const [from, [first]] of before.entries()) {
    const text = first?.text ?? '';
    const others = alike.get(text);
    if (others) others.push(from);
    else alike.set(text, [from]);
  }
  const fits = (from: number, at: number) =>
    free.has(from) && before[from]?.every((line, place) => equals(line, after[at + place]));

  const pairs: Pair[] = [];
  let changed: MentionText[] = [];
  let latest = -1;
  const pairChanged = () => {
    const gap: number[] = [];
    for (let from = latest + 1; free.has(from); from++) gap.push(from);
    const found = inTheirPlaces(changed, gap, before);
    for (const { from } of found) if (from !== undefined) free.delete(from);
    pairs.push(...found);
    changed = [];
  };

  for (let at = 0; at < after.length; ) {
    const known = alike.get(after[at]?.text ?? '') ?? [];
    while (known.length > 0 && !free.has(known[0] as number)) known.shift();
    // Of several with the same words, the one that comes next.
    const from = [latest + 1, ...known.slice(0, 1)].find((each) => fits(each, at));
    if (from === undefined) {
      changed.push(after[at++] as MentionText);
      continue;
    }
    free.delete(from);
    if (changed.length > 0) pairChanged();
    const lines = before[from] as Lines;
    pairs.push({ words: joined(lines), from });
    latest = from;
    at += lines.length;
  }
  if (changed.length > 0) pairChanged();
  return pairs;
}

/** Lines that stand where other paragraphs stood. */
function inTheirPlaces(
  lines: Lines,
  gap: readonly number[],
  before: readonly Lines[],
): readonly Pair[] {
  const heights = gap.map((from) => before[from]?.length ?? 0);
  if (heights.reduce((sum, height) => sum + height, 0) === lines.length) {
    let end = 0;
    return gap.map((from, place) => {
      const start = end;
      end += heights[place] ?? 0;
      return { words: joined(lines.slice(start, end)), from };
    });
  }
  let next = 0;
  return lines.map((words) => {
    const near = gap.slice(next, next + NEAR);
    const place = near.findIndex((from) => isMostly(joined(before[from] ?? []), words));
    if (place < 0) return { words };
    next += place + 1;
    return { words, from: near[place] };
  });
}

/** At least half of the words have stayed. */
function isMostly({ text: before }: MentionText, { text }: MentionText): boolean {
  const { start, end } = difference(before, text);
  const kept = before.length - (end - start);
  return kept > 0 && 2 * kept >= Math.max(before.length, text.length);
}
