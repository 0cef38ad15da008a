import { lettersIn } from '#/core/format/lettersIn';

/** The backend stores a list as one text. An empty one may be "N/A". */
export function entriesOf(kept: string): readonly string[] {
  return /^(n\/a)?$/i.test(kept.trim()) ? [] : kept.split(', ');
}

export const keptAs = (entries: readonly string[]) => entries.join(', ');

/** Adds what isn't there yet. What would be read as several entries becomes several. */
export const withEntry = (entries: readonly string[], added: string) => [
  ...entries,
  ...new Set(entriesOf(added).filter((entry) => !entries.includes(entry))),
];

/** Whether both have the same entries as often, in whatever order. */
export const areSame = (one: readonly string[], other: readonly string[]) =>
  keptAs([...one].sort()) === keptAs([...other].sort());

const FEWEST_LETTERS = 2;

/** What may be meant by the letters typed so far, and at the end what they say themselves. */
export function offersFor(typed: string, options: readonly string[]): readonly string[] {
  const wanted = typed.trim();
  if (lettersIn(wanted) < FEWEST_LETTERS) return [];
  const isMeant = (option: string) => option.toLowerCase().includes(wanted.toLowerCase());
  return [...new Set([...options.filter(isMeant), wanted])];
}

const MOST_EXAMPLES = 8;

/** A few of all that can be chosen. There is always more than what is shown. */
export const examplesOf = (options: readonly string[]) =>
  options.slice(0, Math.min(MOST_EXAMPLES, Math.max(0, options.length - 1)));
