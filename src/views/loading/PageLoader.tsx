import { IonSpinner } from '@ionic/react';
import { text } from '#/messages/text';
import styles from './PageLoader.module.css';

/** Lies over a page that is busy, or not there yet, and takes its taps. */
export function PageLoader() {
  return (
    <div className={styles.loader} role="status" aria-label={text('please_wait')}>
      <IonSpinner name="crescent" color="primary" />
    </div>
  );
}
