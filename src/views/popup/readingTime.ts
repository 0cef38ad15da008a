const MIN_READING_MS = 4000;
/** Read at a glance. */
const SHORT_MESSAGE_LENGTH = 60;
const MS_PER_CHARACTER = 60;

/** For how many milliseconds a message stays, so that slow readers get to its end. */
export const readingTime = (message: string): number =>
  MIN_READING_MS + Math.max(0, message.length - SHORT_MESSAGE_LENGTH) * MS_PER_CHARACTER;
