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
  editing: EditSubmission<V>,
  id: string,
  known: V,
  options: Omit<UseSubmissionOptions<RecordEdit<V>>, 'before'>,
) {
  const { entryIds } = editing;
  const draft = useDraft(editing.draftKey(id));
  const withKnown = (draftData: unknown) =>
    draftData ? applyEdit(known, draftData as Edit<V>, entryIds) : undefined;
  const [typedEarlier] = useState(() => withKnown(draft.restored));
  /** Edits that were submitted on a page which has closed since, and are still pending. */
  const [onItsWay] = useState(() => withKnown(outbox().pendingEdit(editing, id)));
  const form = useForm<V>({
    defaultValues: known as DefaultValues<V>,
    // React Hook Form counts `values` as changes by the user if they differ from `defaultValues`.
    values: typedEarlier ?? onItsWay,
    resetOptions: { keepDefaultValues: true },
  });
  const { isDirty } = form.formState;

  const newest = useStableValue(known);
  const seen = useRef(newest);
  const edit = (): Edit<V> => ({ before: seen.current, after: form.getValues() });
  form.watch();
  useSaveDraft(draft, isDirty ? edit() : undefined);

  const follow = useEffectEvent((newValues: V) => {
    const { after } = edit();
    const values = applyEdit(newValues, edit(), entryIds);
    seen.current = newValues;
    form.reset(newValues, { keepValues: true, keepErrors: true, keepIsSubmitted: true });
    for (const name of Object.keys(newValues) as Path<V>[]) {
      const value = values[name] as PathValue<V, Path<V>>;
      if (!equals(value, after[name])) form.setValue(name, value, { shouldDirty: true });
    }
  });
  useEffect(() => {
    if (newest !== seen.current) follow(newest);
  }, [newest]);

  const [start, isSaving] = useSubmission(editing, { ...options, draft });
  return {
    ...form,
    save: () => start({ id, ...edit() }),
    isSaving,
    /** Whether closing the page would lose changes. */
    isUnsaved: isDirty && !isSaving && !equals(form.getValues(), onItsWay),
  };
}
