import { single } from '#/core/locator/services';
import { Observable } from '#/core/observable';
import { preferences } from '#/core/preferences/preferences';
import type { PollEntity } from '#/models/polls/records';

/** As many as anybody scrolls back to. */
const ROOM = 100;

type Polls = ReadonlyMap<string, PollEntity>;

/**
 * The polls as last heard of, by their ids. A poll stands in the feed and on its post's own page: a
 * vote there shows here. Scrolling back finds it at once, and nothing moves.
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
  // Whoever signs in next must not find the votes of the one before.
  const kept = preferences();
  kept.changes.subscribe(() => {
    if (!kept.get('user_id') && polls.value.size > 0) polls.set(new Map());
  });
  return polls;
});
