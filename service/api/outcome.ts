import { NotPossible } from '../company/not-possible';

interface Outcome {
  readonly success: 0 | 1;
  readonly message: string;
  readonly profanity: string;
}

/** Does what was asked for and says how it went: in these words, or in those of the broken rule. */
export function outcomeOf(done: string, act: () => void): Outcome {
  try {
    act();
    return { success: 1, message: done, profanity: '' };
  } catch (error) {
    if (!(error instanceof NotPossible)) throw error;
    const { message, profanity } = error;
    return { success: 0, message, profanity };
  }
}
