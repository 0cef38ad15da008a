/** An action that the company's rules forbid. The message is shown to the user. */
export class NotPossible extends Error {
  constructor(
    message: string,
    /** The word that nobody wants to read here. */
    readonly profanity = '',
  ) {
    super(message);
  }
}
