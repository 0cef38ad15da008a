import { useEffect, useState } from 'react';
import type { Edit } from '#/core/records/edit';
import { equals } from '#/core/records/equality';
import { useObservable } from '#/core/state/useObservable';
import { useUnmount } from '#/core/state/useUnmount';
import { Draft, EditDraft } from './draft';
import type { EditSubmission } from './recordEdits';
import { drafts } from './unsentData';

/**
 * Returns the draft with this key, such as "comment on 7". It survives a reload and a restart of
 * the app.
 */
export const useDraft = (key: string): Draft => useOpenDraft(() => new Draft(drafts(), { key }));

/**
 * Returns the draft with the user's changes of a record.
 * @param record the current record
 */
export const useEditDraft = <T extends object>(
  submission: EditSubmission<T>,
  id: string,
  record: T,
): EditDraft =>
  useOpenDraft(() => new EditDraft(drafts(), { kind: submission.kind, id, versions: [record] }));

/** Stores changes of a record for the form that opens next. */
export const createEditDraft = <T extends object>(
  submission: EditSubmission<T>,
  id: string,
  { before, after }: Edit<T>,
): void => drafts().createEdit({ kind: submission.kind, id, versions: [before, after] });

/** Returns whether the edit is still being saved, maybe by an earlier page. */
export const useIsSubmitted = (draft: EditDraft): boolean =>
  useObservable(drafts().changeCount, () => draft.isSubmitted);

function useOpenDraft<D extends Draft>(open: () => D): D {
  const [draft] = useState(open);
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
export function useDraftState<T>(key: string, initialValue: T) {
  const draft = useDraft(key);
  const [value, setValue] = useState((draft.restored as T | undefined) ?? initialValue);
  useSaveDraft(draft, equals(value, initialValue) ? undefined : value);
  return [value, setValue, draft] as const;
}

/** Stores the value in the draft whenever it changes. `undefined` deletes the draft. */
export function useSaveDraft(draft: Draft, value: unknown): void {
  const json = value === undefined ? undefined : JSON.stringify(value);
  useEffect(() => draft.save(json && JSON.parse(json)), [draft, json]);
}
