import { isObject } from '#/core/records/fields';
import { findOutcome } from './mutationOutcome';

/** The values with which the backend confirms success. */
const successValues = new Set<unknown>([1, '1', true, 'true']);
export const isSuccess = (success: unknown) => successValues.has(success);

/**
 * Returns the reason if `success` has another value, or an empty string if there is no reason.
 * Returns `undefined` for a success, and for results without this field.
 */
export function rejectionIn(result: unknown): string | undefined {
  if (!isObject(result) || !('success' in result) || isSuccess(result.success)) return undefined;
  const reasons = [result.message, result.msg, result.errcode, result.errorCode, result.profanity];
  return (
    reasons.find((reason) => typeof reason === 'string' && reason.trim() !== '')?.toString() ?? ''
  );
}

/**
 * Like `rejectionIn`, for mutations whose response may have no `success` field, but only a message.
 * These count as successful.
 */
export function explicitRejectionIn(result: unknown, reply: unknown): string | undefined {
  const outcome = findOutcome(reply);
  return outcome && outcome.success === undefined ? undefined : rejectionIn(result);
}
