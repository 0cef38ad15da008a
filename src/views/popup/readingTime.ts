const MIN_READING_MS = 4000;
/** The number of characters that users read at a glance. */
const SHORT_MESSAGE_LENGTH = 60;
const MS_PER_CHARACTER = 60;

/**
 * Returns how many milliseconds a message must stay visible, so that slow readers can finish it.
 */
export const readingTime = (message: string): number =>
  MIN_READING_MS + Math.max(0, message.length - SHORT_MESSAGE_LENGTH) * MS_PER_CHARACTER;
