import { type DefaultValues, type FieldValues, useForm } from 'react-hook-form';
import { useKeep, useKept } from '#/core/session/useKept';

/**
 * A form whose values are there again for the same user, should the backend end their session meanwhile.
 * @param place what it is about: "request to budget 7"
 */
export function useKeptForm<V extends FieldValues>(place: string, before: V) {
  const form = useForm<V>({
    defaultValues: before as DefaultValues<V>,
    // They count as typed, not as what was there before.
    values: useKept<V>(place),
    resetOptions: { keepDefaultValues: true },
  });
  const { isDirty } = form.formState;
  useKeep(place, () => (isDirty ? form.getValues() : undefined));
  return form;
}
