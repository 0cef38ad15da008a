import { useState } from 'react';
import { type DefaultValues, type FieldValues, useForm } from 'react-hook-form';
import { useDraft, useKeep } from '#/core/changes/useDraft';

/**
 * A form for something new. What was typed outlives the page and the app, and is gone with the draft:
 *
 *     const { control, handleSubmit, draft } = useDraftForm('a new group', emptyForm);
 *     const [create, isCreating] = useChange(groupCreation, { draft, done: close });
 *     <form onSubmit={handleSubmit((form) => create(form))}>
 *
 * @param where what it is about: "request to budget 7"
 */
export function useDraftForm<V extends FieldValues>(where: string, first: V) {
  const draft = useDraft(where);
  const [found] = useState(draft.found as V | undefined);
  const form = useForm<V>({
    defaultValues: first as DefaultValues<V>,
    // As `values` they count as the user's changes.
    values: found,
    resetOptions: { keepDefaultValues: true },
  });
  const values = form.watch();
  useKeep(draft, form.formState.isDirty ? values : undefined);
  return { ...form, draft };
}
