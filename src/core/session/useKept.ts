import { useEffect, useEffectEvent, useState } from 'react';
import { equals } from '#/core/records/equality';
import { session } from './session';
import { unfinishedWork } from './unfinishedWork';

/** What the user was writing about this when the backend ended their session: "comment on 7". */
export function useKept<T>(place: string | undefined): T | undefined {
  const [kept] = useState(() => (place ? unfinishedWork().find<T>(place) : undefined));
  useEffect(() => {
    if (place) unfinishedWork().forget(place);
  }, [place]);
  return kept;
}

/** Has it wait for them, should that happen now. Without a place, or without anything new, it doesn't. */
export function useKeep(place: string | undefined, unsaved: () => unknown): void {
  const keep = useEffectEvent(() => {
    const work = unsaved();
    if (place && work !== undefined) unfinishedWork().keep(place, work);
  });
  useEffect(() => session().onExpiry(() => keep()), []);
}

/** As `useState`, for one thing that somebody writes: it outlasts the end of their session. */
export function useKeptState<T>(place: string, first: T) {
  const kept = useKept<T>(place);
  const [value, setValue] = useState(kept ?? first);
  useKeep(place, () => (equals(value, first) ? undefined : value));
  return [value, setValue] as const;
}
