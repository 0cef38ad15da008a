import { text } from '#/messages/text';
import styles from './MissingPermissionNote.module.css';

/** Stands above what somebody has written before they lost the right to send it. */
export const MissingPermissionNote = ({
  reason = text('no_page_access'),
}: {
  readonly reason?: string;
}) => (
  <p className={styles.note} role="status">
    {reason}
  </p>
);
