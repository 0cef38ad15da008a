import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  type DefaultValues,
  type FieldValues,
  type Path,
  type PathValue,
  useForm,
} from 'react-hook-form';
import type { Editing, EditOf } from '#/core/changes/edits';
import { outbox } from '#/core/changes/home';
import { type ChangeOptions, useChange } from '#/core/changes/useChange';
import { useDraft, useKeep } from '#/core/changes/useDraft';
import { type Edit, withEdit } from '#/core/records/edit';
import { equals } from '#/core/records/equality';
import { useEqual } from '#/core/state/useEqual';

/**
 * A form that changes what others may change as well. Fields that the user hasn't touched follow `known`,
 * and only those that they have changed are saved:
 *
 *     const form = useEditForm(groupEdit, groupId, formOf(group), {
 *       done: ({ message }) => { close(); appNavigator().showToast(message); },
 *     });
 *     const { control, handleSubmit, save, isSaving, isUnsaved } = form;
 *     useLeaveQuestion(isUnsaved);
 *     <form onSubmit={handleSubmit(save)}>
 */
export function useEditForm<V extends FieldValues>(
  editing: Editing<V>,
  id: string,
  known: V,
  options: Omit<ChangeOptions<EditOf<V>>, 'before'>,
) {
  const { ids } = editing;
  const draft = useDraft(editing.placeOf(id));
  const withKnown = (found: unknown) =>
    found ? withEdit(known, found as Edit<V>, ids) : undefined;
  const [typedEarlier] = useState(() => withKnown(draft.found));
  /** Saved a moment ago, from a page that has closed. */
  const [onItsWay] = useState(() => withKnown(outbox().wishFor(editing, id)));
  const form = useForm<V>({
    defaultValues: known as DefaultValues<V>,
    // As `values` they count as the user's changes; the saved state stays `known`.
    values: typedEarlier ?? onItsWay,
    resetOptions: { keepDefaultValues: true },
  });
  const { isDirty } = form.formState;

  const newest = useEqual(known);
  const seen = useRef(newest);
  const edit = (): Edit<V> => ({ before: seen.current, after: form.getValues() });
  form.watch();
  useKeep(draft, isDirty ? edit() : undefined);

  const follow = useEffectEvent((news: V) => {
    const { after } = edit();
    const values = withEdit(news, edit(), ids);
    seen.current = news;
    form.reset(news, { keepValues: true, keepErrors: true, keepIsSubmitted: true });
    for (const name of Object.keys(news) as Path<V>[]) {
      const value = values[name] as PathValue<V, Path<V>>;
      if (!equals(value, after[name])) form.setValue(name, value, { shouldDirty: true });
    }
  });
  useEffect(() => {
    if (newest !== seen.current) follow(newest);
  }, [newest]);

  const [start, isSaving] = useChange(editing, { ...options, draft });
  return {
    ...form,
    save: () => start({ id, ...edit() }),
    isSaving,
    /** Whether something would be lost with the page. */
    isUnsaved: isDirty && !isSaving && !equals(form.getValues(), onItsWay),
  };
}
