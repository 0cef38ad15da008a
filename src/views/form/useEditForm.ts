import { useEffect, useEffectEvent, useState } from 'react';
import {
  type DefaultValues,
  type FieldValues,
  type Path,
  type PathValue,
  useForm,
} from 'react-hook-form';
import { type EditSubmission, replayChanges } from '#/core/outbox/recordEdits';
import { useEditDraft, useIsSubmitted, useSaveDraft } from '#/core/outbox/useDraft';
import { type EditOptions, useEditSubmission } from '#/core/outbox/useEditSubmission';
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
  options: EditOptions,
) {
  const draft = useEditDraft(submission, id, latestValues);
  const [isRestored] = useState(draft.id !== undefined);
  const versions = draft.edit.versions as readonly V[];
  const [initialValues] = useState(() => {
    const shownValues = (draft.restored as V | undefined) ?? (versions.at(-1) as V);
    return replayChanges(submission, latestValues, [...versions, shownValues]).at(-1) as V;
  });
  const form = useForm<V>({ defaultValues: initialValues as DefaultValues<V> });
  const values = form.watch();
  const hasChanged = !equals(values, versions.at(-1));
  useSaveDraft(draft, hasChanged ? values : undefined);

  const mergeLatestValues = useEffectEvent((newValues: V) => {
    const shownValues = form.getValues();
    const shownVersions = [...(draft.edit.versions as readonly V[]), shownValues];
    const newVersions = replayChanges(submission, newValues, shownVersions);
    const mergedValues = newVersions.at(-1) as V;
    draft.setVersions(newVersions.slice(0, -1));
    form.reset(newValues, { keepValues: true, keepErrors: true, keepIsSubmitted: true });
    for (const name of Object.keys(newValues) as Path<V>[]) {
      const value = mergedValues[name] as PathValue<V, Path<V>>;
      if (!equals(value, shownValues[name])) form.setValue(name, value, { shouldDirty: true });
    }
  });
  const stableValues = useStableValue(latestValues);
  useEffect(() => mergeLatestValues(stableValues), [stableValues]);

  const [save, isSaving] = useEditSubmission(submission, draft, options);
  const { isDirty } = form.formState;
  const isSubmitted = useIsSubmitted(draft);
  return {
    ...form,
    save: () => save(form.getValues()),
    isSaving,
    /** Whether closing the page would lose changes. */
    isUnsaved: isDirty && !isSaving && (hasChanged || !isSubmitted),
    /** Whether an earlier press may still save other values. */
    hasSubmittedVersion: versions.length > 1,
    /** Whether the form has opened with changes that aren't saved yet. */
    showsDraft: isRestored && isDirty && !isSubmitted,
  };
}
