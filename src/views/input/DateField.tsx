import { type ComponentProps, useId } from 'react';
import styles from './LabeledTextField.module.css';

interface DateFieldProps extends Omit<ComponentProps<'input'>, 'id' | 'type' | 'className'> {
  readonly label: string;
  readonly errorText?: string;
}

/**
 * A day such as "2024-03-05", chosen in the device's own calendar and shown as people write it there:
 *
 *     <DateField label={text('start_date')} {...register('startDate')} />
 */
export function DateField({ label, errorText, ...input }: DateFieldProps) {
  const id = useId();
  return (
    <div className={styles.field}>
      <label className={styles.label} htmlFor={id}>
        {label}
      </label>
      <div className={errorText ? styles.invalidBox : styles.box}>
        <input
          {...input}
          id={id}
          type="date"
          className={styles.input}
          aria-invalid={Boolean(errorText)}
          aria-describedby={errorText && `${id}-note`}
        />
      </div>
      {errorText && (
        <div className={styles.below}>
          <span id={`${id}-note`} role="alert" className={styles.error}>
            {errorText}
          </span>
        </div>
      )}
    </div>
  );
}
