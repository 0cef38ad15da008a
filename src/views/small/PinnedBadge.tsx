import { IonIcon } from '@ionic/react';
import { pin } from 'ionicons/icons';
import { text } from '#/messages/text';
import styles from './PinnedBadge.module.css';

/** Hangs like a tab from the upper edge of a pinned post. */
export function PinnedBadge() {
  return (
    <span className={styles.badge}>
      <IonIcon icon={pin} aria-hidden="true" />
      {text('pinned')}
    </span>
  );
}
