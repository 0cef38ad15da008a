import { type ReactNode, type SubmitEvent, useRef, useState } from 'react';
import { parseWholeNumber } from '#/core/format/amounts';
import { text } from '#/messages/text';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import { LoadingButton } from '#/views/input/LoadingButton';
import styles from './AmountForm.module.css';

interface AmountFormProps {
  readonly label: string;
  readonly max: number;
  /** Describes the maximum. It becomes the error message if the amount is higher. */
  readonly limit: string;
  /** The label of the button. */
  readonly action: string;
  readonly isSending: boolean;
  readonly onSend: (points: number) => void;
  /** Renders a preview of the result. `points` is 0 while the amount is invalid. */
  readonly children?: (points: number) => ReactNode;
}

/** A form for a number of points. `onSend` receives only valid amounts. */
export function AmountForm(props: AmountFormProps) {
  const { label, max, limit, action, isSending, onSend, children } = props;
  const [typed, setTyped] = useState('');
  const [isSubmitted, setSubmitted] = useState(false);
  const field = useRef<HTMLInputElement & HTMLTextAreaElement>(null);

  const points = parseWholeNumber(typed) ?? 0;
  const problem = points < 1 ? text('error_whole_amount') : points > max ? limit : undefined;
  const send = (event: SubmitEvent) => {
    event.preventDefault();
    setSubmitted(true);
    if (problem === undefined) onSend(points);
    else field.current?.focus();
  };
  return (
    <form className={styles.form} onSubmit={send} noValidate>
      {children?.(problem === undefined ? points : 0)}
      <LabeledTextField
        ref={field}
        label={label}
        hint={text('eg_100')}
        helperText={limit}
        errorText={typed !== '' || isSubmitted ? problem : undefined}
        keyboard="amount"
        autoComplete="off"
        value={typed}
        onChange={setTyped}
      />
      <LoadingButton type="submit" expand="block" isLoading={isSending}>
        {action}
      </LoadingButton>
    </form>
  );
}
