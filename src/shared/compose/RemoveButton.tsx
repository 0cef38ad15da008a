import { close } from 'ionicons/icons';
import { Icon } from '#/views/art/Icon';
import styles from './RemoveButton.module.css';

interface RemoveButtonProps {
  readonly label: string;
  readonly onRemove: () => void;
}

/** The cross at the corner of what has been added to a post or a comment. */
export const RemoveButton = ({ label, onRemove }: RemoveButtonProps) => (
  <button type="button" className={styles.remove} aria-label={label} onClick={onRemove}>
    <Icon icon={close} />
  </button>
);
