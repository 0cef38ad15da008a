import { singleton } from '#/core/locator/services';
import { Observable } from '#/core/observable';
import { preferences } from '#/core/preferences/preferences';
import type { PollEntity } from '#/models/polls/records';

/** How many polls to keep, for scrolling back to them. */
const CACHE_SIZE = 100;

/**
 * The latest known state of each poll, by its id. The feed and the post's own page share it, so a vote in
 * one shows in the other, and scrolling back draws the result at once.
 */
export const pollCache = singleton(() => {
  const polls = new Observable<ReadonlyMap<string, PollEntity>>(new Map());
  // The next user must not see the votes of the one before.
  const stored = preferences();
  stored.changeCount.subscribe(() => {
    if (!stored.get('user_id') && polls.value.size > 0) polls.set(new Map());
  });
  return polls;
});

/** An answer without the poll says nothing new about it, nor does one from before the user's vote. */
export function cachePoll(pollId: string, poll: PollEntity): void {
  const polls = pollCache();
  const isOutdated = polls.value.get(pollId)?.isPollAnswered === 1 && poll.isPollAnswered === 0;
  if (!poll.options?.length || isOutdated) return;
  const others = [...polls.value].filter(([id]) => id !== pollId);
  polls.set(new Map([...others.slice(1 - CACHE_SIZE), [pollId, poll]]));
}
