import { anyValue, isObject, string } from '#/core/records/fields';
import { record } from '#/core/records/record';

/** What the service says of most changes: whether they were made, and a word for the user. */
export class Outcome extends record('Outcome', {
  /** 1, true, or one of these as a text. */
  success: anyValue('success'),
  message: string('message').withDefault(''),
}) {}

/** The one answer in the data of a reply to a change, whatever the call is named there. */
export function findOutcome(reply: unknown): Partial<Outcome> | undefined {
  const { data } = isObject(reply) ? reply : {};
  return isObject(data) ? Object.values(data).find(isObject) : undefined;
}

export const parseOutcome = (reply: unknown): Outcome => new Outcome(findOutcome(reply));
