import { text } from '#/messages/text';
import styles from './NoRightNote.module.css';

/** Stands above what somebody has written before they lost the right to send it. */
export const NoRightNote = ({ reason = text('no_page_access') }: { readonly reason?: string }) => (
  <p className={styles.note} role="status">
    {reason}
  </p>
);
