import { isObject } from '#/core/records/fields';
import { findOutcome } from './mutationOutcome';

/** The values with which the backend confirms success. */
const successValues = new Set<unknown>([1, '1', true, 'true']);
export const isSuccess = (success: unknown) => successValues.has(success);

/**
 * Returns why the backend has rejected a mutation, or an empty string if it gives no reason.
 * Returns `undefined` after success, and for results without a `success` field.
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
