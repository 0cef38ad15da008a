import { useState } from 'react';
import { type DefaultValues, type FieldValues, useForm } from 'react-hook-form';
import { useDraft, useSaveDraft } from '#/core/outbox/useDraft';

/**
 * A form that creates something. Its values are stored as a draft, so that they survive a reload:
 *
 *     const { control, handleSubmit, draft } = useDraftForm('a new group', emptyForm);
 *     const [create, isCreating] = useSubmission(groupCreation, { draft, onSuccess: close });
 *     <form onSubmit={handleSubmit((form) => create(form))}>
 *
 * @param draftKey the purpose of the draft, such as "request to budget 7"
 */
export function useDraftForm<V extends FieldValues>(draftKey: string, defaultValues: V) {
  const draft = useDraft(draftKey);
  const [restoredValues] = useState(draft.restored as V | undefined);
  const form = useForm<V>({
    defaultValues: defaultValues as DefaultValues<V>,
    // React Hook Form counts `values` as changes by the user if they differ from `defaultValues`.
    values: restoredValues,
    resetOptions: { keepDefaultValues: true },
  });
  const values = form.watch();
  useSaveDraft(draft, form.formState.isDirty ? values : undefined);
  return { ...form, draft };
}
