import { anyValue, isObject, string } from '#/core/records/fields';
import { record } from '#/core/records/record';

/** The response to most mutations: whether they succeeded, and a message for the user. */
export class Outcome extends record('Outcome', {
  /** The backend reports success as `1`, `true`, "1" or "true". */
  success: anyValue('success'),
  message: string('message').withDefault(''),
}) {}

/** Finds the outcome in the `data` of a response. Its key differs from operation to operation. */
export function findOutcome(reply: unknown): Partial<Outcome> | undefined {
  const { data } = isObject(reply) ? reply : {};
  return isObject(data) ? Object.values(data).find(isObject) : undefined;
}

export const parseOutcome = (reply: unknown): Outcome => new Outcome(findOutcome(reply));
