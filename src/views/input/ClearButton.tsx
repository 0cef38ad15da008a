import { closeCircle } from 'ionicons/icons';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import styles from './ClearButton.module.css';

/** Empties the field at whose end it stands. */
export const ClearButton = ({ onClear }: { readonly onClear: () => void }) => (
  <button type="button" className={styles.clear} aria-label={text('clear')} onClick={onClear}>
    <Icon icon={closeCircle} />
  </button>
);
