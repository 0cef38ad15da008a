import { findReplacement } from './findReplacement';

interface RangeInBlock {
  readonly offset: number;
  readonly length: number;
}

/**
 * Returns a function that finds a range of the old text in the edited text. The result is empty if
 * the text of the range was deleted.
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
    // The edit may have changed only the text before and after the range.
    const text = before.slice(from, to);
    const index = after.indexOf(text, start);
    return index >= 0 && index + text.length <= end + growth
      ? range(index, index + text.length)
      : [];
  };
}
