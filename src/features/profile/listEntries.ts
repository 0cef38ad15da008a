import { weightedLength } from '#/core/format/weightedLength';

/** The backend stores a list as one text. An empty one may be "N/A". */
export function parseEntries(storedText: string): readonly string[] {
  return /^(n\/a)?$/i.test(storedText.trim()) ? [] : storedText.split(', ');
}

export const serializeEntries = (entries: readonly string[]) => entries.join(', ');

/** Adds what isn't there yet. What would be read as several entries becomes several. */
export const addEntry = (entries: readonly string[], newText: string) => [
  ...entries,
  ...new Set(parseEntries(newText).filter((entry) => !entries.includes(entry))),
];

/** Whether both have the same entries as often, in whatever order. */
export const haveSameEntries = (a: readonly string[], b: readonly string[]) =>
  serializeEntries([...a].sort()) === serializeEntries([...b].sort());

const MIN_SUGGESTION_LENGTH = 2;

/** What may be meant by the letters typed so far, and at the end what they say themselves. */
export function suggestEntries(typed: string, options: readonly string[]): readonly string[] {
  const searchText = typed.trim();
  if (weightedLength(searchText) < MIN_SUGGESTION_LENGTH) return [];
  const isMatch = (option: string) => option.toLowerCase().includes(searchText.toLowerCase());
  return [...new Set([...options.filter(isMatch), searchText])];
}

const MAX_EXAMPLES = 8;

/** A few of all that can be chosen. There is always more than what is shown. */
export const pickExamples = (options: readonly string[]) =>
  options.slice(0, Math.min(MAX_EXAMPLES, Math.max(0, options.length - 1)));
