import { useEffect, useState } from 'react';
import { type DefaultValues, type FieldValues, useForm } from 'react-hook-form';
import { useDraft, useSaveDraft } from '#/core/outbox/useDraft';
import { equals } from '#/core/records/equality';

/**
 * A form that creates something. Its values are stored as a draft, so that they survive a reload:
 *
 *     const { control, handleSubmit, draft } = useDraftForm('a new group', emptyForm);
 *     const [create, isCreating] = useSubmission(groupCreation, { draft, onSuccess: close });
 *     <form onSubmit={handleSubmit((form) => create(form))}>
 *
 * @param draftKey the purpose of the draft, such as "request to budget 7"
 */
export function useDraftForm<V extends FieldValues>(draftKey: string, emptyValues: V) {
  const draft = useDraft(draftKey);
  const [initialValues] = useState({ ...emptyValues, ...(draft.restored as V | undefined) });
  const form = useForm<V>({ defaultValues: initialValues as DefaultValues<V> });
  const { reset } = form;
  // Restored values count as changes by the user.
  const [emptyForm] = useState(emptyValues);
  useEffect(() => reset(emptyForm, { keepValues: true }), [reset, emptyForm]);
  const values = form.watch();
  useSaveDraft(draft, equals(values, emptyForm) ? undefined : values);
  return { ...form, draft };
}
