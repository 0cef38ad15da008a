import { chevronDown } from 'ionicons/icons';
import { useId } from 'react';
import { Icon } from '#/views/art/Icon';
import field from './LabeledTextField.module.css';
import styles from './SelectField.module.css';

interface SelectFieldProps {
  readonly label: string;
  /** The label of the empty option, which clears the selection. */
  readonly hint: string;
  /** The label of each value. */
  readonly options: ReadonlyMap<string, string>;
  /** An empty string if nothing is selected. */
  readonly value: string;
  readonly onChange?: (value: string) => void;
  readonly disabled?: boolean;
}

export function SelectField({ label, hint, options, value, onChange, disabled }: SelectFieldProps) {
  const id = useId();
  return (
    <div className={field.field}>
      <label className={field.label} htmlFor={id}>
        {label}
      </label>
      <div className={field.box}>
        <select
          id={id}
          className={styles.select}
          value={value}
          disabled={disabled}
          onChange={({ target }) => onChange?.(target.value)}
        >
          <option value="">{hint}</option>
          {[...options].map(([value, name]) => (
            <option key={value} value={value}>
              {name}
            </option>
          ))}
        </select>
        <Icon className={styles.arrow} icon={chevronDown} />
      </div>
    </div>
  );
}
