import { RuleViolation } from '../company/rule-violation';

interface Outcome {
  readonly success: 0 | 1;
  readonly message: string;
  readonly profanity: string;
}

/**
 * Runs an action, and returns its success with a message. If a rule forbids the action, the message
 * says why.
 */
export function runWithOutcome(successMessage: string, action: () => void): Outcome {
  try {
    action();
    return { success: 1, message: successMessage, profanity: '' };
  } catch (error) {
    if (!(error instanceof RuleViolation)) throw error;
    const { message, profanity } = error;
    return { success: 0, message, profanity };
  }
}
