import { text } from '#/messages/text';
import styles from './PageLoader.module.css';
import { Spinner } from './Spinner';

/** Lies over a page that is busy, or not there yet, and takes its taps. */
export function PageLoader() {
  return (
    <div className={styles.loader} role="status" aria-label={text('please_wait')}>
      <Spinner color="primary" />
    </div>
  );
}
