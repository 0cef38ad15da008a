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
 * A form that changes what others may change as well. Fields that the user hasn't touched follow `known`,
 * and only those that they have changed are saved:
 *
 *     const form = useEditForm(groupEdit, groupId, formOf(group), {
 *       done: ({ message }) => { close(); appNavigator().showToast(message); },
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
  /** Saved a moment ago, from a page that has closed. */
  const [onItsWay] = useState(() => withKnown(outbox().pendingEdit(editing, id)));
  const form = useForm<V>({
    defaultValues: known as DefaultValues<V>,
    // As `values` they count as the user's changes; the saved state stays `known`.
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
    /** Whether something would be lost with the page. */
    isUnsaved: isDirty && !isSaving && !equals(form.getValues(), onItsWay),
  };
}
