import { useEffect, useState } from 'react';
import { equals } from '#/core/records/equality';
import { useUnmount } from '#/core/state/useUnmount';
import type { Draft } from './drafts';
import { drafts } from './unsentData';

/** What the user writes in this place, such as "comment on 7". It outlives the page and the app. */
export function useDraft(draftKey: string): Draft {
  const [draft] = useState(() => drafts().open(draftKey));
  useEffect(() => draft.open(), [draft]);
  useUnmount(() => draft.close());
  return draft;
}

/**
 * As `useState`, for one thing that the user writes:
 *
 *     const [reason, setReason, draft] = useDraftState(`report on ${postId}`, '');
 *     const [report, isReporting] = useSubmission(postReport, { draft });
 */
export function useDraftState<T>(draftKey: string, first: T) {
  const draft = useDraft(draftKey);
  const [value, setValue] = useState((draft.restored as T | undefined) ?? first);
  useSaveDraft(draft, equals(value, first) ? undefined : value);
  return [value, setValue, draft] as const;
}

/** Keeps what the draft has become; without anything new there is nothing to keep. */
export function useSaveDraft(draft: Draft, value: unknown): void {
  const written = value === undefined ? undefined : JSON.stringify(value);
  useEffect(() => draft.save(written), [draft, written]);
}
