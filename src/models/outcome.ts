import { anything, text } from '#/core/records/fields';
import { record } from '#/core/records/record';

/** What the service says of most changes: whether they were made, and a word for the user. */
export class Outcome extends record('Outcome', {
  /** 1, true, or one of these as a text. */
  success: anything('success'),
  message: text('message').or(''),
}) {}

interface Answer {
  readonly success?: unknown;
  readonly message?: string;
}

export const toOutcome = ({ success, message }: Answer = {}) => new Outcome({ success, message });
