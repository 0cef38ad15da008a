import { difference } from './difference';

interface Range {
  readonly offset: number;
  readonly length: number;
}

/**
 * Finds again what lay over a part of a text, once that has been changed: none where its words are gone.
 *
 *     stretchesAfter('see the mnual', 'see the manual')(8, 13)  // [{ offset: 8, length: 6 }]
 */
export function stretchesAfter(before: string, after: string) {
  const { start, end, growth } = difference(before, after);
  const range = (from: number, to: number): readonly Range[] =>
    from < to ? [{ offset: from, length: to - from }] : [];
  return (from: number, to: number): readonly Range[] => {
    if (to <= start) return range(from, to);
    if (from >= end) return range(from + growth, to + growth);
    if (from <= start && to >= end) return range(from, to + growth);
    if (from < start) return range(from, start);
    if (to > end) return range(end + growth, to + growth);
    // Between two changes, its words may still be there.
    const words = before.slice(from, to);
    const place = after.indexOf(words, start);
    return place >= 0 && place + words.length <= end + growth
      ? range(place, place + words.length)
      : [];
  };
}
