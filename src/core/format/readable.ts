/** The longest post or comment that can be written here, and that is shown at once: some four pages. */
export const LONGEST_POST = 10_000;

/** The most lines of a post or comment that are shown before the reader asks for more. */
export const MAX_FOLDED_LINES = 60;

/** The longest name, title or label. */
export const LONGEST_NAME = 300;

/** What each thing in a post, such as a file, takes of this room besides its words. */
const THING = 100;

/**
 * A browser needs a time that grows with the square of a word's length. After so many letters it is shown a
 * place where a line may end, since many signs only look like one.
 */
export const endlessWord = /([^ \t\r\n]{250}\p{M}{0,9})/gu;

/** A long text by other people, as it can be shown. */
export const readable = (text: string) => cut(text, LONGEST_POST).replace(endlessWord, '$1\u200b');

export const cut = (text: string, length: number) =>
  text.length > length ? `${text.slice(0, length)}…` : text;

/** What a list shows of a long text: more than its few lines hold, so that they need no time for the rest. */
export const firstLines = (text: string) => cut(text, 500);

const LONGEST_BEGINNING = 40;

/** The first words, which tell a text from others in a message. */
export const beginningOf = (text: string) =>
  cut(text.trim().replace(/\s+/g, ' '), LONGEST_BEGINNING);

/** The first of these things for which a post has room. */
export function fitting<T>(things: readonly T[], wordsOf: (thing: T) => string): readonly T[] {
  let room = LONGEST_POST;
  return things.filter((thing) => {
    room -= THING + wordsOf(thing).length;
    return room >= 0;
  });
}
