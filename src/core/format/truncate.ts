/** The longest post or comment that can be written here, and that is shown at once: some four pages. */
export const MAX_POST_LENGTH = 10_000;

/** The most lines of a post or comment that are shown before the reader asks for more. */
export const MAX_FOLDED_LINES = 60;

/** The longest name, title or label. */
export const MAX_NAME_LENGTH = 300;

/** What each thing in a post, such as a file, takes of this room besides its words. */
const ATTACHMENT_LENGTH = 100;

/**
 * A browser needs a time that grows with the square of a word's length. After so many letters it is shown a
 * place where a line may end, since many signs only look like one.
 */
export const overlongWord = /([^ \t\r\n]{250}\p{M}{0,9})/gu;

/** A long text by other people, as it can be shown. */
export const toReadableText = (text: string) =>
  truncate(text, MAX_POST_LENGTH).replace(overlongWord, '$1\u200b');

export const truncate = (text: string, length: number) =>
  text.length > length ? `${text.slice(0, length)}…` : text;

/** What a list shows of a long text: more than its few lines hold, so that they need no time for the rest. */
export const previewText = (text: string) => truncate(text, 500);

const MAX_EXCERPT_LENGTH = 40;

/** The first words, which tell a text from others in a message. */
export const excerpt = (text: string) =>
  truncate(text.trim().replace(/\s+/g, ' '), MAX_EXCERPT_LENGTH);

/** The first of these things for which a post has room. */
export function itemsWithinPostLimit<T>(
  things: readonly T[],
  wordsOf: (item: T) => string,
): readonly T[] {
  let available = MAX_POST_LENGTH;
  return things.filter((item) => {
    available -= ATTACHMENT_LENGTH + wordsOf(item).length;
    return available >= 0;
  });
}
