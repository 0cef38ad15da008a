import { isObject } from '#/core/records/fields';
import { type Operation, required } from './operation';
import { isSuccess } from './rejection';

/**
 * Returns the operation in a form that throws on an empty response. Use it if the app decides
 * something by the result, or edits and saves it. Pages that only show the result can treat an
 * empty response as an empty list. A response with only `success` isn't empty, since the backend
 * may omit an empty list.
 *
 *     const waiting = await run(requireContent(fetchPendingUsers), groupId);
 *
 * @param getRequiredParts returns parts that must exist, too, such as fields that are saved again
 * without changes
 */
export const requireContent = <I, R, T>(
  operation: Operation<I, R, T>,
  getRequiredParts: (reply: R) => readonly unknown[] = () => [],
): Operation<I, R, T> => ({
  ...operation,
  result(reply) {
    for (const part of getRequiredParts(nonEmpty(reply))) required(part, 'part that matters');
    return operation.result(reply);
  },
});

type IsContent = (name: string, value: unknown) => boolean;

/** Throws if the response is empty, as from a gateway. */
function nonEmpty<R>(reply: R | undefined, isContent: IsContent = () => true): R {
  return required(hasContent(reply, isContent) ? reply : undefined, 'content');
}

/**
 * Throws if a supposed rejection is empty or contains only a success value. Its outcome then counts
 * as unknown.
 */
export const requireRejectionContent = <R>(reply: R | undefined): R =>
  nonEmpty(reply, (name, value) => name !== 'success' || !isSuccess(value));

function hasContent(part: unknown, isContent: IsContent): boolean {
  if (!isObject(part)) return part !== undefined && part !== null && part !== '';
  return Object.entries(part).some(
    ([name, value]) => isContent(name, value) && hasContent(value, isContent),
  );
}
