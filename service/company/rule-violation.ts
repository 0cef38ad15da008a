/** Thrown if a rule of the company forbids an action. Its message is shown to the user. */
export class RuleViolation extends Error {
  constructor(
    message: string,
    /** The offensive word that was found in the text. */
    readonly profanity = '',
  ) {
    super(message);
  }
}
