import { text } from '#/messages/text';
import styles from './PageLoader.module.css';
import { Spinner } from './Spinner';

/** Covers a page that is busy or still loading, and blocks taps. */
export function PageLoader() {
  return (
    <div className={styles.loader} role="status" aria-label={text('please_wait')}>
      <Spinner color="primary" />
    </div>
  );
}
