import { useState } from 'react';
import { type DefaultValues, type FieldValues, useForm } from 'react-hook-form';
import { useDraft, useSaveDraft } from '#/core/outbox/useDraft';

/**
 * A form for something new. What was typed outlives the page and the app, and is gone with the draft:
 *
 *     const { control, handleSubmit, draft } = useDraftForm('a new group', emptyForm);
 *     const [create, isCreating] = useSubmission(groupCreation, { draft, done: close });
 *     <form onSubmit={handleSubmit((form) => create(form))}>
 *
 * @param draftKey what it is about: "request to budget 7"
 */
export function useDraftForm<V extends FieldValues>(draftKey: string, defaultValues: V) {
  const draft = useDraft(draftKey);
  const [found] = useState(draft.restored as V | undefined);
  const form = useForm<V>({
    defaultValues: defaultValues as DefaultValues<V>,
    // As `values` they count as the user's changes.
    values: found,
    resetOptions: { keepDefaultValues: true },
  });
  const values = form.watch();
  useSaveDraft(draft, form.formState.isDirty ? values : undefined);
  return { ...form, draft };
}
