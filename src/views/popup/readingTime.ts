const LEAST = 4000;
/** Read at a glance. */
const SHORT = 60;
const FOR_EACH_LETTER = 60;

/** For how many milliseconds a message stays, so that slow readers get to its end. */
export const readingTime = (message: string): number =>
  LEAST + Math.max(0, message.length - SHORT) * FOR_EACH_LETTER;
