import { weightedLength } from '#/core/format/weightedLength';

/** Parses a list, which the backend stores as one string. "N/A" means that it is empty. */
export function parseEntries(storedText: string): readonly string[] {
  return /^(n\/a)?$/i.test(storedText.trim()) ? [] : storedText.split(', ');
}

export const serializeEntries = (entries: readonly string[]) => entries.join(', ');

/** Adds new entries. Text with commas is split into several entries. */
export const addEntry = (entries: readonly string[], newText: string) => [
  ...entries,
  ...new Set(parseEntries(newText).filter((entry) => !entries.includes(entry))),
];

/** Whether both lists have the same entries, in any order. */
export const haveSameEntries = (a: readonly string[], b: readonly string[]) =>
  serializeEntries([...a].sort()) === serializeEntries([...b].sort());

const MIN_SUGGESTION_LENGTH = 2;

/** Returns the options that contain the typed text, followed by the text itself. */
export function suggestEntries(typedText: string, options: readonly string[]): readonly string[] {
  const searchText = typedText.trim();
  if (weightedLength(searchText) < MIN_SUGGESTION_LENGTH) return [];
  const isMatch = (option: string) => option.toLowerCase().includes(searchText.toLowerCase());
  return [...new Set([...options.filter(isMatch), searchText])];
}

const MAX_EXAMPLES = 8;

/** Returns a few options as examples. At least one option is always left out. */
export const pickExamples = (options: readonly string[]) =>
  options.slice(0, Math.min(MAX_EXAMPLES, Math.max(0, options.length - 1)));
