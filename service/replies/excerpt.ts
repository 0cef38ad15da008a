import { escapeText } from '../markup';

const reach = 120;

/** Returns the part of a long text around the searched words. */
export function excerpt(text: string, wanted: string): string {
  if (text.length <= 2 * reach) return text;
  const place = Math.max(0, text.toLowerCase().indexOf(wanted.toLowerCase()));
  // Start at the beginning of a word, if the language separates words by spaces.
  const gap = text.indexOf(' ', place - reach);
  const start = place <= reach ? 0 : gap < place ? gap + 1 : place;
  const part = text.slice(start, start + 2 * reach);
  const isWhole = start + part.length === text.length;
  return `${start > 0 ? '… ' : ''}${isWhole ? part : `${part.slice(0, part.lastIndexOf(' '))} …`}`;
}

/** Returns a text as HTML, in which the searched words are highlighted. */
export function marked(text: string, wanted: string): string {
  if (wanted === '') return escapeText(text);
  const pattern = new RegExp(`(${wanted.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')})`, 'gi');
  return text
    .split(pattern)
    .map((part, index) => (index % 2 ? `<span>${escapeText(part)}</span>` : escapeText(part)))
    .join('');
}
