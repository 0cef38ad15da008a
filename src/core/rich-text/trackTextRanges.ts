import { findReplacement } from './findReplacement';

interface RangeInBlock {
  readonly offset: number;
  readonly length: number;
}

/**
 * Finds again what lay over a part of a text, once that has been changed: none where its words are gone.
 *
 *     trackTextRanges('see the mnual', 'see the manual')(8, 13)  // [{ offset: 8, length: 6 }]
 */
export function trackTextRanges(before: string, after: string) {
  const { start, end, growth } = findReplacement(before, after);
  const range = (from: number, to: number): readonly RangeInBlock[] =>
    from < to ? [{ offset: from, length: to - from }] : [];
  return (from: number, to: number): readonly RangeInBlock[] => {
    if (to <= start) return range(from, to);
    if (from >= end) return range(from + growth, to + growth);
    if (from <= start && to >= end) return range(from, to + growth);
    if (from < start) return range(from, start);
    if (to > end) return range(end + growth, to + growth);
    // Between two changes, its words may still be there.
    const text = before.slice(from, to);
    const index = after.indexOf(text, start);
    return index >= 0 && index + text.length <= end + growth
      ? range(index, index + text.length)
      : [];
  };
}
