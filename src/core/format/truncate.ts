/**
 * The maximum length of a post or comment in characters, about four pages. Longer ones are folded.
 */
export const MAX_POST_LENGTH = 10_000;

/** The number of lines after which a post or comment is folded. */
export const MAX_FOLDED_LINES = 60;

export const MAX_NAME_LENGTH = 300;

/**
 * The number of characters that each file or poll option counts in a post, in addition to its text.
 */
const ATTACHMENT_LENGTH = 100;

/**
 * Matches 250 characters without a space. The layout of a very long word takes browsers quadratic
 * time, so the app allows a line break after each match. Combining marks stay with their letter.
 */
export const overlongWord = /([^ \t\r\n]{250}\p{M}{0,9})/gu;

/** Truncates untrusted text, and allows line breaks in very long words. */
export const toReadableText = (text: string) =>
  truncate(text, MAX_POST_LENGTH).replace(overlongWord, '$1\u200b');

export const truncate = (text: string, length: number) =>
  text.length > length ? `${text.slice(0, length)}…` : text;

/**
 * Returns the beginning of a long text for a list. It is longer than the visible lines, but short
 * enough to render quickly.
 */
export const previewText = (text: string) => truncate(text, 500);

const MAX_EXCERPT_LENGTH = 40;

/** Returns the first words of a text, which identify it in a message. */
export const excerpt = (text: string) =>
  truncate(text.trim().replace(/\s+/g, ' '), MAX_EXCERPT_LENGTH);

/** Returns the first items that fit into a post, such as files or poll options. */
export function itemsWithinPostLimit<T>(
  items: readonly T[],
  textOf: (item: T) => string,
): readonly T[] {
  let availableLength = MAX_POST_LENGTH;
  return items.filter((item) => {
    availableLength -= ATTACHMENT_LENGTH + textOf(item).length;
    return availableLength >= 0;
  });
}
