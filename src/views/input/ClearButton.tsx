import { closeCircle } from 'ionicons/icons';
import type { MouseEvent } from 'react';
import { text } from '#/messages/text';
import { IconButton } from '#/views/small/IconButton';
import styles from './ClearButton.module.css';

/** Empties the field at whose end it stands, and leaves the cursor there. */
export function ClearButton({ onClear }: { readonly onClear: () => void }) {
  const clear = ({ currentTarget }: MouseEvent) => {
    currentTarget.parentElement?.querySelector('input')?.focus();
    onClear();
  };
  return (
    <IconButton className={styles.clear} icon={closeCircle} label={text('clear')} onClick={clear} />
  );
}
