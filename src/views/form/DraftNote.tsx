import { text } from '#/messages/text';
import styles from './DraftNote.module.css';

/** Tells users that a form shows their own unsaved changes instead of the current record. */
export const DraftNote = ({ isVisible }: { readonly isVisible: boolean }) =>
  isVisible && (
    <p className={styles.note} role="status">
      {text('changes_not_saved')}
    </p>
  );
