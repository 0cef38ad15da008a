import { useEffect, useState } from 'react';
import { equals } from '#/core/records/equality';
import { useEnd } from '#/core/state/useEnd';
import type { Draft } from './drafts';
import { drafts } from './home';

/** What the user writes in this place, such as "comment on 7". It outlives the page and the app. */
export function useDraft(where: string): Draft {
  const [draft] = useState(() => drafts().at(where));
  useEffect(() => draft.open(), [draft]);
  useEnd(() => draft.close());
  return draft;
}

/**
 * As `useState`, for one thing that the user writes:
 *
 *     const [reason, setReason, draft] = useDraftState(`report on ${postId}`, '');
 *     const [report, isReporting] = useChange(reporting, { draft });
 */
export function useDraftState<T>(where: string, first: T) {
  const draft = useDraft(where);
  const [value, setValue] = useState((draft.found as T | undefined) ?? first);
  useKeep(draft, equals(value, first) ? undefined : value);
  return [value, setValue, draft] as const;
}

/** Keeps what the draft has become; without anything new there is nothing to keep. */
export function useKeep(draft: Draft, value: unknown): void {
  const written = value === undefined ? undefined : JSON.stringify(value);
  useEffect(() => draft.keep(written), [draft, written]);
}
