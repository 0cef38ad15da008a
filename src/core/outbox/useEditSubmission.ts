import type { GuardOptions } from '#/core/state/runGuarded';
import { useIsOpen } from '#/core/state/useIsOpen';
import { backgroundOutcome } from './backgroundOutcome';
import type { EditDraft } from './draft';
import { EditPress } from './editPress';
import type { EditSubmission } from './recordEdits';
import { addSubject } from './runSubmission';
import type { SubmissionResult } from './submission';
import { drafts, outbox } from './unsentData';
import { usePress } from './useSubmission';

export interface EditOptions extends GuardOptions {
  /** Runs on the page after success, for example to show a message and to close the page. */
  readonly onSuccess?: (result: SubmissionResult) => unknown;
}

/** Returns a function that saves what a form shows, and whether it is running. */
export function useEditSubmission<T extends object>(
  submission: EditSubmission<T>,
  draft: EditDraft,
  { onSuccess, ...options }: EditOptions = {},
): [save: (record: T | Promise<T>) => Promise<void>, isSaving: boolean] {
  const isOpen = useIsOpen();
  return usePress(
    () => new EditPress(drafts(), outbox(), submission),
    async (press, record: T | Promise<T>) => {
      const editedRecord = await record;
      const name = submission.name(editedRecord, draft.edit.id);
      press.submit(draft, editedRecord);
      const result = await addSubject(press.save(), name, isOpen);
      if (!result) return;
      if (isOpen()) await onSuccess?.(result);
      else backgroundOutcome().set({ name, message: result.message });
    },
    draft,
    options,
  );
}
