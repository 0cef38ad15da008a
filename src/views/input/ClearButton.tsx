import { closeCircle } from 'ionicons/icons';
import type { MouseEvent } from 'react';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import styles from './ClearButton.module.css';

/** Empties the field at whose end it stands, and leaves the cursor there. */
export function ClearButton({ onClear }: { readonly onClear: () => void }) {
  const clear = ({ currentTarget }: MouseEvent) => {
    currentTarget.parentElement?.querySelector('input')?.focus();
    onClear();
  };
  return (
    <button type="button" className={styles.clear} aria-label={text('clear')} onClick={clear}>
      <Icon icon={closeCircle} />
    </button>
  );
}
