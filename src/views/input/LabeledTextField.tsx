import {
  type ChangeEvent,
  type HTMLInputAutoCompleteAttribute,
  type ReactNode,
  type Ref,
  useId,
} from 'react';
import { MAX_POST_LENGTH } from '#/core/format/truncate';
import { blurOnEnter } from './blurOnEnter';
import styles from './LabeledTextField.module.css';

/**
 * The virtual keyboard for each kind of field.
 *
 * - `wholeNumber` accepts only digits.
 * - `amount` keeps the text as typed, because "0.5" without its point would be another value.
 * - `multiline` grows up to five lines.
 * - `date` opens the date picker of the device. Its value has the form "2024-03-05".
 */
const INPUT_MODES = {
  text: 'text',
  search: 'text',
  multiline: 'text',
  wholeNumber: 'numeric',
  amount: 'numeric',
  email: 'email',
  url: 'url',
  date: undefined,
} as const;

interface LabeledTextFieldProps {
  readonly ref?: Ref<HTMLInputElement & HTMLTextAreaElement>;
  readonly value: string;
  readonly onChange?: (text: string) => void;
  readonly onBlur?: () => void;
  readonly label?: string;
  readonly hint?: string;
  readonly helperText?: string;
  readonly errorText?: string;
  readonly keyboard?: keyof typeof INPUT_MODES;
  readonly isPassword?: boolean;
  readonly maxLength?: number;
  readonly min?: string;
  readonly max?: string;
  readonly showCounter?: boolean;
  readonly readOnly?: boolean;
  /** Called when the user taps a read-only field, for example to open a picker. */
  readonly onTap?: () => void;
  readonly suffix?: ReactNode;
  readonly autoComplete?: HTMLInputAutoCompleteAttribute;
}

/** Prevents phones from capitalizing and correcting the text. */
const noAutocorrect = { autoCapitalize: 'none', autoCorrect: 'off', spellCheck: false } as const;

const searchKeyProps = { enterKeyHint: 'search', onKeyDown: blurOnEnter } as const;

export function LabeledTextField(props: LabeledTextFieldProps) {
  const { keyboard = 'text', value, errorText, maxLength } = props;
  const id = useId();
  const note = errorText || props.helperText;
  // Phones must not correct names, passwords, addresses and searches.
  const isProse = !props.autoComplete && (keyboard === 'text' || keyboard === 'multiline');

  const isDate = keyboard === 'date';
  const textType = props.isPassword ? 'password' : 'text';
  const field = {
    ...(!isProse && noAutocorrect),
    ...(keyboard === 'search' && searchKeyProps),
    ref: props.ref,
    id,
    value,
    className: styles.input,
    dir: isDate ? undefined : 'auto',
    placeholder: props.hint,
    maxLength: maxLength ?? MAX_POST_LENGTH,
    readOnly: props.readOnly,
    inputMode: INPUT_MODES[keyboard],
    autoComplete: props.autoComplete,
    onClick: props.onTap,
    onBlur: props.onBlur,
    onChange: ({ target }: ChangeEvent<HTMLInputElement | HTMLTextAreaElement>) =>
      props.onChange?.(keyboard === 'wholeNumber' ? target.value.replace(/\D/g, '') : target.value),
    'aria-label': props.label ? undefined : props.hint,
    'aria-invalid': Boolean(errorText),
    'aria-describedby': note ? `${id}-note` : undefined,
  };

  return (
    <div className={styles.field}>
      {props.label && (
        <label className={styles.label} htmlFor={id}>
          {props.label}
        </label>
      )}
      <div className={errorText ? styles.invalidBox : styles.box}>
        {keyboard === 'multiline' ? (
          // `rows` is for browsers that can't adapt the height to the text.
          <textarea {...field} rows={props.readOnly ? 1 : 3} />
        ) : (
          <input {...field} type={isDate ? 'date' : textType} min={props.min} max={props.max} />
        )}
        {props.suffix}
      </div>
      {(note || props.showCounter) && (
        <div className={styles.below}>
          {note && (
            <bdi
              // The `key` creates a new element for an error, so that screen readers announce it
              // even if the text is the same.
              key={String(Boolean(errorText))}
              id={`${id}-note`}
              role={errorText ? 'alert' : undefined}
              className={errorText ? styles.error : undefined}
            >
              {note}
            </bdi>
          )}
          {props.showCounter && (
            <span className={styles.counter}>
              {value.length}
              {maxLength !== undefined && `/${maxLength}`}
            </span>
          )}
        </div>
      )}
    </div>
  );
}
