import { useEffect, useRef, useState } from 'react';
import { preferences } from '#/core/preferences/preferences';
import { equals } from '#/core/records/equality';
import { session } from './session';
import { unfinishedWork } from './unfinishedWork';

/**
 * What the user had written in this place when it could not be sent. A place has a name such as "comment on
 * 7".
 */
export function useKept<T>(place: string | undefined): T | undefined {
  const [kept] = useState(() => (place ? unfinishedWork().find<T>(place) : undefined));
  useEffect(() => {
    if (place) unfinishedWork().forget(place, kept);
  }, [place, kept]);
  return kept;
}

/**
 * Keeps the present work should the backend end the user's session, or refuse the work after they have left
 * the page. Without a place, or without anything new, nothing is kept.
 * @param sentFrom the place that `useWork` names when it sends this, unless it is the same
 */
export function useKeep(
  place: string | undefined,
  unsaved: () => unknown,
  sentFrom?: string,
): void {
  const latest = useRef(unsaved);
  useEffect(() => {
    latest.current = unsaved;
  });
  useEffect(() => {
    if (!place) return;
    const onItsWay = () => unfinishedWork().sentFrom(sentFrom ?? place);
    // An earlier draft, whose own page has closed.
    const earlier = onItsWay();
    const writer = {};
    const keep = () => {
      const work = latest.current();
      if (work !== undefined) unfinishedWork().keep(place, work, writer);
    };
    const stop = session().onExpiry(keep);
    return () => {
      const sent = onItsWay();
      void leave(sent === earlier ? undefined : sent, keep).finally(stop);
    };
  }, [place, sentFrom]);
}

/** The page has closed. Ends when what it has sent is not on its way any more. */
async function leave(sent: Promise<boolean> | undefined, keep: () => void): Promise<void> {
  const user = preferences().get('user_id');
  // Had the session ended before, it was kept then.
  if (user && sent && !(await sent) && preferences().get('user_id') === user) keep();
}

/** As `useState`, for one thing that the user writes: it outlasts the end of their session. */
export function useKeptState<T>(place: string, first: T) {
  const kept = useKept<T>(place);
  const [value, setValue] = useState(kept ?? first);
  useKeep(place, () => (equals(value, first) ? undefined : value));
  return [value, setValue] as const;
}
