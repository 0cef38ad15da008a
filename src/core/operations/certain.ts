import { isObject } from '#/core/records/fields';
import { type Operation, required } from './operation';
import { isAccepted } from './refusal';

/**
 * The same call for an answer that decides about something, or that is changed and written back: there a
 * reply that says nothing is a failure. A page that only shows the answer may take it for an empty one.
 * "success" alone says something: the service may leave out a list that has become empty.
 *
 *     const waiting = await run(certain(fetchPendingUsers), groupId);
 *
 * @param needs what else must be there, such as what is written back although the user hasn't changed it
 */
export const certain = <I, R, T>(
  operation: Operation<I, R, T>,
  needs: (reply: R) => readonly unknown[] = () => [],
): Operation<I, R, T> => ({
  ...operation,
  result(reply) {
    for (const part of needs(heard(reply))) required(part, 'part that matters');
    return operation.result(reply);
  },
});

type Counts = (name: string, value: unknown) => boolean;

/** A reply that says something. A gateway's empty one doesn't. */
function heard<R>(reply: R | undefined, counts: Counts = () => true): R {
  return required(says(reply, counts) ? reply : undefined, 'content');
}

/** Throws if the reply says no more than "success": that is no refusal. */
export const heardNo = <R>(reply: R | undefined): R =>
  heard(reply, (name, value) => name !== 'success' || !isAccepted(value));

function says(part: unknown, counts: Counts): boolean {
  if (!isObject(part)) return part !== undefined && part !== null && part !== '';
  return Object.entries(part).some(([name, value]) => counts(name, value) && says(value, counts));
}
