import { singleton } from '#/core/locator/services';
import { Observable } from '#/core/observable';
import { preferences } from '#/core/preferences/preferences';
import type { PollEntity } from '#/models/polls/records';

const CACHE_SIZE = 100;

/**
 * Caches the latest state of each poll by its id. The feed and the page of a post share it, so that a vote
 * is visible in both.
 */
export const pollCache = singleton(() => {
  const polls = new Observable<ReadonlyMap<string, PollEntity>>(new Map());
  // Clear the cache after a sign-out, so that another user doesn't see these votes.
  const storedPreferences = preferences();
  storedPreferences.changeCount.subscribe(() => {
    if (!storedPreferences.get('user_id') && polls.value.size > 0) polls.set(new Map());
  });
  return polls;
});

/** Ignores responses without a poll, and those that were sent before the user's vote. */
export function cachePoll(pollId: string, poll: PollEntity): void {
  const polls = pollCache();
  const isStale = polls.value.get(pollId)?.isPollAnswered === 1 && poll.isPollAnswered === 0;
  if (!poll.options?.length || isStale) return;
  const otherPolls = [...polls.value].filter(([id]) => id !== pollId);
  polls.set(new Map([...otherPolls.slice(1 - CACHE_SIZE), [pollId, poll]]));
}
