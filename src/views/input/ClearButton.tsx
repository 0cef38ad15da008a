import { closeCircle } from 'ionicons/icons';
import type { MouseEvent } from 'react';
import { text } from '#/messages/text';
import { IconButton } from '#/views/small/IconButton';
import styles from './ClearButton.module.css';

/** Clears the text field before it and keeps the focus there. */
export function ClearButton({ onClear }: { readonly onClear: () => void }) {
  const clear = ({ currentTarget }: MouseEvent) => {
    currentTarget.parentElement?.querySelector('input')?.focus();
    onClear();
  };
  return (
    <IconButton className={styles.clear} icon={closeCircle} label={text('clear')} onClick={clear} />
  );
}
