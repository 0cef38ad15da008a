import { text } from '#/messages/text';
import styles from './MissingPeople.module.css';

/** Says that the company has no data for this part of the chart, and who can add it. */
export function MissingPeople({ message }: { readonly message: string }) {
  return (
    <div className={styles.notice}>
      <p className={styles.message}>{message}</p>
      <p className={styles.help}>{text('contact_admin')}</p>
    </div>
  );
}
