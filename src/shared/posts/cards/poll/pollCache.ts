import { singleton } from '#/core/locator/services';
import { Observable } from '#/core/observable';
import type { PollEntity } from '#/models/polls/records';

const CACHE_SIZE = 100;

/**
 * Caches the latest state of each poll by its id. The feed and the page of a post share it, so that a vote
 * is visible in both.
 */
export const pollCache = singleton(
  () => new Observable<ReadonlyMap<string, PollEntity>>(new Map()),
);

/** Ignores responses without a poll, and those that were sent before the user's vote. */
export function cachePoll(pollId: string, poll: PollEntity): void {
  const polls = pollCache();
  const isStale = polls.value.get(pollId)?.isPollAnswered === 1 && poll.isPollAnswered === 0;
  if (!poll.options?.length || isStale) return;
  const otherPolls = [...polls.value].filter(([id]) => id !== pollId);
  polls.set(new Map([...otherPolls.slice(1 - CACHE_SIZE), [pollId, poll]]));
}
