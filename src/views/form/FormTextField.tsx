import type { ComponentProps } from 'react';
import {
  type FieldPathByValue,
  type FieldValues,
  type UseControllerProps,
  useController,
} from 'react-hook-form';
import { LabeledTextField } from '#/views/input/LabeledTextField';

type TextFieldProps = ComponentProps<typeof LabeledTextField>;

interface FormTextFieldProps<V extends FieldValues, N extends FieldPathByValue<V, string>>
  extends Omit<TextFieldProps, 'value' | 'onChange' | 'errorText' | 'ref'> {
  readonly control: UseControllerProps<V, N>['control'];
  readonly name: N;
  /** Validation rules. Their errors appear below the field. */
  readonly rules?: UseControllerProps<V, N>['rules'];
}

/**
 * A text field that is connected to React Hook Form:
 *
 *     const { control, handleSubmit } = useDraftForm(`request to budget ${id}`, { reason: '' });
 *     <FormTextField control={control} name="reason" rules={{ required: text('reason_error') }} />
 */
export function FormTextField<V extends FieldValues, N extends FieldPathByValue<V, string>>({
  control,
  name,
  rules,
  ...fieldProps
}: FormTextFieldProps<V, N>) {
  const { field, fieldState } = useController({ control, name, rules });
  return (
    <LabeledTextField
      {...fieldProps}
      ref={field.ref}
      value={field.value}
      onChange={field.onChange}
      onBlur={field.onBlur}
      errorText={fieldState.error?.message}
    />
  );
}
