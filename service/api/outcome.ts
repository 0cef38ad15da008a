import { NotPossible } from '../company/not-possible';

interface Outcome {
  readonly success: 0 | 1;
  readonly message: string;
}

/** Does what was asked for and says how it went: in these words, or in those of the broken rule. */
export function outcomeOf(done: string, act: () => void): Outcome {
  try {
    act();
    return { success: 1, message: done };
  } catch (error) {
    if (error instanceof NotPossible) return { success: 0, message: error.message };
    throw error;
  }
}
