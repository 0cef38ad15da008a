import { isObject } from '#/core/records/fields';
import { findOutcome } from './mutationOutcome';

/** The spellings in which the service says that something was done. */
const successValues = new Set<unknown>([1, '1', true, 'true']);
export const isSuccess = (success: unknown) => successValues.has(success);

/**
 * Most replies to a change say in "success" whether it was made, and beside it in one of several places
 * why not. A result without that field has nothing to refuse.
 */
export function rejectionIn(result: unknown): string | undefined {
  if (!isObject(result) || !('success' in result) || isSuccess(result.success)) return undefined;
  const reasons = [result.message, result.msg, result.errcode, result.errorCode, result.profanity];
  return (
    reasons.find((reason) => typeof reason === 'string' && reason.trim() !== '')?.toString() ?? ''
  );
}

/**
 * For changes that the service may answer without "success", only with words for the user: they were
 * made unless it says no.
 */
export function explicitRejectionIn(result: unknown, reply: unknown): string | undefined {
  const outcome = findOutcome(reply);
  return outcome && outcome.success === undefined ? undefined : rejectionIn(result);
}
