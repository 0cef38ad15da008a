import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  type DefaultValues,
  type FieldValues,
  type Path,
  type PathValue,
  useForm,
} from 'react-hook-form';
import type { EditSubmission, RecordEdit } from '#/core/outbox/recordEdits';
import { outbox } from '#/core/outbox/unsentData';
import { useDraft, useSaveDraft } from '#/core/outbox/useDraft';
import { type UseSubmissionOptions, useSubmission } from '#/core/outbox/useSubmission';
import { applyEdit, type Edit } from '#/core/records/edit';
import { equals } from '#/core/records/equality';
import { useStableValue } from '#/core/state/useStableValue';

/**
 * A form that edits a record which others may edit at the same time. Untouched fields are updated
 * when `latestValues` change, and only fields that the user has changed are saved:
 *
 *     const form = useEditForm(groupEdit, groupId, formOf(group), {
 *       onSuccess: ({ message }) => { close(); appNavigator().showToast(message); },
 *     });
 *     const { control, handleSubmit, save, isSaving, isUnsaved } = form;
 *     useLeaveGuard(isUnsaved);
 *     <form onSubmit={handleSubmit(save)}>
 */
export function useEditForm<V extends FieldValues>(
  submission: EditSubmission<V>,
  id: string,
  latestValues: V,
  options: Omit<UseSubmissionOptions<RecordEdit<V>>, 'before'>,
) {
  const { entryIds } = submission;
  const draft = useDraft(submission.draftKey(id));
  const applyToLatest = (draftData: unknown) =>
    draftData ? applyEdit(latestValues, draftData as Edit<V>, entryIds) : undefined;
  const [restoredValues] = useState(() => applyToLatest(draft.restored));
  /** Edits that were submitted on a page which has closed since, and are still pending. */
  const [pendingValues] = useState(() => applyToLatest(outbox().pendingEdit(submission, id)));
  const form = useForm<V>({
    defaultValues: latestValues as DefaultValues<V>,
    // React Hook Form counts `values` as changes by the user if they differ from `defaultValues`.
    values: restoredValues ?? pendingValues,
    resetOptions: { keepDefaultValues: true },
  });
  const { isDirty } = form.formState;

  const stableValues = useStableValue(latestValues);
  const baseValues = useRef(stableValues);
  const edit = (): Edit<V> => ({ before: baseValues.current, after: form.getValues() });
  form.watch();
  useSaveDraft(draft, isDirty ? edit() : undefined);

  const mergeLatestValues = useEffectEvent((newValues: V) => {
    const { after } = edit();
    const values = applyEdit(newValues, edit(), entryIds);
    baseValues.current = newValues;
    form.reset(newValues, { keepValues: true, keepErrors: true, keepIsSubmitted: true });
    for (const name of Object.keys(newValues) as Path<V>[]) {
      const value = values[name] as PathValue<V, Path<V>>;
      if (!equals(value, after[name])) form.setValue(name, value, { shouldDirty: true });
    }
  });
  useEffect(() => {
    if (stableValues !== baseValues.current) mergeLatestValues(stableValues);
  }, [stableValues]);

  const [submit, isSaving] = useSubmission(submission, { ...options, draft });
  return {
    ...form,
    save: () => submit({ id, ...edit() }),
    isSaving,
    /** Whether closing the page would lose changes. */
    isUnsaved: isDirty && !isSaving && !equals(form.getValues(), pendingValues),
  };
}
