/** An action that the company's rules forbid. The message is shown to the user. */
export class NotPossible extends Error {}
