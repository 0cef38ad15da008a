import { useEffect, useState } from 'react';
import { equals } from '#/core/records/equality';
import { useUnmount } from '#/core/state/useUnmount';
import type { Draft } from './drafts';
import { drafts } from './unsentData';

/**
 * Returns the draft with this key, such as "comment on 7". It survives a reload and a restart of
 * the app.
 */
export function useDraft(draftKey: string): Draft {
  const [draft] = useState(() => drafts().open(draftKey));
  useEffect(() => draft.open(), [draft]);
  useUnmount(() => draft.close());
  return draft;
}

/**
 * Like `useState`, but the value is also stored as a draft:
 *
 *     const [reason, setReason, draft] = useDraftState(`report on ${postId}`, '');
 *     const [report, isReporting] = useSubmission(postReport, { draft });
 */
export function useDraftState<T>(draftKey: string, initialValue: T) {
  const draft = useDraft(draftKey);
  const [value, setValue] = useState((draft.restored as T | undefined) ?? initialValue);
  useSaveDraft(draft, equals(value, initialValue) ? undefined : value);
  return [value, setValue, draft] as const;
}

/** Stores the value in the draft whenever it changes. `undefined` deletes the draft. */
export function useSaveDraft(draft: Draft, value: unknown): void {
  const json = value === undefined ? undefined : JSON.stringify(value);
  useEffect(() => draft.save(json), [draft, json]);
}
