import { isObject } from '#/core/records/fields';
import { type Operation, required } from './operation';
import { isSuccess } from './rejection';

/**
 * The same call for an answer that decides about something, or that is changed and written back: there a
 * reply that says nothing is a failure. A page that only shows the answer may take it for an empty one.
 * "success" alone says something: the service may leave out a list that has become empty.
 *
 *     const waiting = await run(requireContent(fetchPendingUsers), groupId);
 *
 * @param needs what else must be there, such as what is written back although the user hasn't changed it
 */
export const requireContent = <I, R, T>(
  operation: Operation<I, R, T>,
  needs: (reply: R) => readonly unknown[] = () => [],
): Operation<I, R, T> => ({
  ...operation,
  result(reply) {
    for (const part of needs(nonEmpty(reply))) required(part, 'part that matters');
    return operation.result(reply);
  },
});

type IsContent = (name: string, value: unknown) => boolean;

/** A reply that says something. A gateway's empty one doesn't. */
function nonEmpty<R>(reply: R | undefined, counts: IsContent = () => true): R {
  return required(hasContent(reply, counts) ? reply : undefined, 'content');
}

/** Throws if the reply says no more than "success": that is no refusal. */
export const requireRejectionContent = <R>(reply: R | undefined): R =>
  nonEmpty(reply, (name, value) => name !== 'success' || !isSuccess(value));

function hasContent(part: unknown, counts: IsContent): boolean {
  if (!isObject(part)) return part !== undefined && part !== null && part !== '';
  return Object.entries(part).some(
    ([name, value]) => counts(name, value) && hasContent(value, counts),
  );
}
