import { close } from 'ionicons/icons';
import { IconButton } from '#/views/small/IconButton';
import styles from './RemoveButton.module.css';

interface RemoveButtonProps {
  readonly label: string;
  readonly onRemove: () => void;
}

/** A cross at the corner of an attachment or link preview, which removes it. */
export const RemoveButton = ({ label, onRemove }: RemoveButtonProps) => (
  <IconButton
    icon={close}
    label={label}
    className={styles.remove}
    // Keep the focus in the text field, since this button disappears.
    onMouseDown={(event) => event.preventDefault()}
    onClick={onRemove}
  />
);
