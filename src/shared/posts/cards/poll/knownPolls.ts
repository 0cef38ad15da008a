import { single } from '#/core/locator/services';
import { Observable } from '#/core/observable';
import { preferences } from '#/core/preferences/preferences';
import type { PollEntity } from '#/models/polls/records';

/** How many polls to keep, for scrolling back to them. */
const ROOM = 100;

type Polls = ReadonlyMap<string, PollEntity>;

/**
 * The latest known state of each poll, by its id. The feed and the post's own page share it, so a vote in
 * one shows in the other, and scrolling back draws the result at once.
 */
class KnownPolls extends Observable<Polls> {
  constructor() {
    super(new Map());
  }

  keep(pollId: string, poll: PollEntity): void {
    const others = [...this.value].filter(([id]) => id !== pollId);
    this.set(new Map([...others.slice(1 - ROOM), [pollId, poll]]));
  }
}

export const knownPolls = single(() => {
  const polls = new KnownPolls();
  // The next user must not see the votes of the one before.
  const kept = preferences();
  kept.changes.subscribe(() => {
    if (!kept.get('user_id') && polls.value.size > 0) polls.set(new Map());
  });
  return polls;
});

/** An answer without the poll says nothing new about it, nor does one from before the user's vote. */
export function keepPoll(pollId: string, poll: PollEntity): void {
  const known = knownPolls().value.get(pollId);
  const isOutdated = known?.isPollAnswered === 1 && poll.isPollAnswered === 0;
  if (poll.options?.length && !isOutdated) knownPolls().keep(pollId, poll);
}
