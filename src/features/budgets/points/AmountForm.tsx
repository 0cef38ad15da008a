import { type ReactNode, type SubmitEvent, useRef, useState } from 'react';
import { parseWholeNumber } from '#/core/format/amounts';
import { text } from '#/messages/text';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import { LoadingButton } from '#/views/input/LoadingButton';
import styles from './AmountForm.module.css';

interface AmountFormProps {
  readonly label: string;
  readonly max: number;
  /** Says how much it can be, and stays where it is more. */
  readonly limit: string;
  /** What the button says. */
  readonly action: string;
  readonly isSending: boolean;
  readonly onSend: (points: number) => void;
  /** Shows what comes of the amount: 0 until there is one that can be sent. */
  readonly children?: (points: number) => ReactNode;
}

/** Asks for a number of points. Only one that can be moved gets out of here. */
export function AmountForm(props: AmountFormProps) {
  const { label, max, limit, action, isSending, onSend, children } = props;
  const [typed, setTyped] = useState('');
  const [isTried, setTried] = useState(false);
  const field = useRef<HTMLInputElement & HTMLTextAreaElement>(null);

  const points = parseWholeNumber(typed) ?? 0;
  const problem = points < 1 ? text('error_whole_amount') : points > max ? limit : undefined;
  const send = (event: SubmitEvent) => {
    event.preventDefault();
    setTried(true);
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
        errorText={typed !== '' || isTried ? problem : undefined}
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
