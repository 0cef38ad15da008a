import { text } from '#/messages/text';
import styles from './MissingPermissionNote.module.css';

/** Explains to users why they can't send their text any more. */
export const MissingPermissionNote = ({
  reason = text('no_page_access'),
}: {
  readonly reason?: string;
}) => (
  <p className={styles.note} role="status">
    {reason}
  </p>
);
