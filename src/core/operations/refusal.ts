import { isObject } from '#/core/records/fields';
import { answerIn } from './outcome';

/** The spellings in which the service says that something was done. */
const accepted = new Set<unknown>([1, '1', true, 'true']);
export const isAccepted = (success: unknown) => accepted.has(success);

/**
 * Most replies to a change say in "success" whether it was made, and beside it in one of several places
 * why not. A result without that field has nothing to refuse.
 */
export function refusalIn(result: unknown): string | undefined {
  if (!isObject(result) || !('success' in result) || isAccepted(result.success)) return undefined;
  const reasons = [result.message, result.msg, result.errcode, result.errorCode, result.profanity];
  return (
    reasons.find((reason) => typeof reason === 'string' && reason.trim() !== '')?.toString() ?? ''
  );
}

/**
 * For changes that the service may answer without "success", only with words for the user: they were
 * made unless it says no.
 */
export function denialIn(result: unknown, reply: unknown): string | undefined {
  const answer = answerIn(reply);
  return answer && answer.success === undefined ? undefined : refusalIn(result);
}
