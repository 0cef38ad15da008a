import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  type DefaultValues,
  type FieldValues,
  type Path,
  type PathValue,
  useForm,
} from 'react-hook-form';
import { type Edit, type EntryIds, withEdit } from '#/core/records/edit';
import { equals } from '#/core/records/equality';
import { useKeep, useKept } from '#/core/session/useKept';
import { useEqual } from '#/core/state/useEqual';

/**
 * A form whose values are there again for the same user, should the backend end their session meanwhile.
 * Where others may change the same thing, fields that the user hasn't touched follow `known`, and
 * `withChanges` puts what they have changed into the newest state before that is saved:
 *
 *     const { control, withChanges } = useKeptForm(draft, formOf(group));
 *     const saveChanges = async () => change(id, withChanges(formOf(await run(fetchGroup, id))));
 *     const [save] = useWork(saveChanges, { draft });
 *
 * @param place what it is about: "request to budget 7"
 * @param ids what tells the entries of its lists apart, unless they are text
 */
export function useKeptForm<V extends FieldValues>(place: string, known: V, ids?: EntryIds<V>) {
  const kept = useKept<Edit<V>>(place);
  const [typedEarlier] = useState(() => kept && withEdit(known, kept, ids));
  const form = useForm<V>({
    defaultValues: known as DefaultValues<V>,
    // As `values` they count as the user's changes; the saved state stays `known`.
    values: typedEarlier,
    resetOptions: { keepDefaultValues: true },
  });
  const { isDirty } = form.formState;

  const newest = useEqual(known);
  const seen = useRef(newest);
  const edit = (): Edit<V> => ({ before: seen.current, after: form.getValues() });
  const withChanges = (current = seen.current): V => withEdit(current, edit(), ids);
  useKeep(place, () => (isDirty ? edit() : undefined));

  const follow = useEffectEvent((news: V) => {
    const { after } = edit();
    const values = withChanges(news);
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
  return { ...form, withChanges };
}
