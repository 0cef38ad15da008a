import { escapeText } from '../markup';

const EXCERPT_RADIUS = 120;

/** Returns the part of a long text around the searched words. */
export function createExcerpt(text: string, searchTerm: string): string {
  if (text.length <= 2 * EXCERPT_RADIUS) return text;
  const index = Math.max(0, text.toLowerCase().indexOf(searchTerm.toLowerCase()));
  // Start at the beginning of a word, if the language separates words by spaces.
  const gap = text.indexOf(' ', index - EXCERPT_RADIUS);
  const start = index <= EXCERPT_RADIUS ? 0 : gap < index ? gap + 1 : index;
  const excerpt = text.slice(start, start + 2 * EXCERPT_RADIUS);
  const isWhole = start + excerpt.length === text.length;
  return `${start > 0 ? '… ' : ''}${isWhole ? excerpt : `${excerpt.slice(0, excerpt.lastIndexOf(' '))} …`}`;
}

/** Returns a text as HTML, in which the searched words are highlighted. */
export function highlightText(text: string, searchTerm: string): string {
  if (searchTerm === '') return escapeText(text);
  const pattern = new RegExp(`(${searchTerm.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')})`, 'gi');
  return text
    .split(pattern)
    .map((part, index) => (index % 2 ? `<span>${escapeText(part)}</span>` : escapeText(part)))
    .join('');
}
