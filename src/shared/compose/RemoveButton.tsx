import { close } from 'ionicons/icons';
import { IconButton } from '#/views/small/IconButton';
import styles from './RemoveButton.module.css';

interface RemoveButtonProps {
  readonly label: string;
  readonly onRemove: () => void;
}

/** The cross at the corner of what has been added to a post or a comment. */
export const RemoveButton = ({ label, onRemove }: RemoveButtonProps) => (
  <IconButton icon={close} label={label} className={styles.remove} onClick={onRemove} />
);
