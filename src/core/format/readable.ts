/** The longest text that a field of the app takes, posts and comments apart. */
const LONGEST_TEXT = 1_000;

/** The longest post or comment that can be written here, and that is shown whole: some twenty pages. */
export const LONGEST_POST = 50_000;

/** How many files, or options of a poll, a post shows at most. */
export const MOST_IN_POST = 500;

/** These scripts have no blanks, and a line may end at any of their signs. */
const word = /[^\s\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}]+/gu;

/**
 * Cuts a text by other people to a length that can be shown. A browser needs a time that grows with the
 * square of a word's length, so a word that is longer than a whole text should be is cut as well.
 */
export function readable(text: string): string {
  if (text.length <= LONGEST_TEXT) return text;
  return cut(text, LONGEST_POST).replace(word, (found) => cut(found, LONGEST_TEXT));
}

const cut = (text: string, length: number) =>
  text.length > length ? `${text.slice(0, length)}…` : text;

/** Longer than the addresses that people send. */
const ENDLESS = 500;

/** Such a word takes a browser so long to lay out that it needs a way of its own. */
export const hasEndlessWord = (text: string) =>
  text.length >= ENDLESS && (text.match(word) ?? []).some(({ length }) => length >= ENDLESS);
