import { IonIcon } from '@ionic/react';
import { openOutline } from 'ionicons/icons';
import { openBrowserUrl } from '#/core/addresses/openBrowserUrl';
import styles from './SupportRow.module.css';

interface SupportRowProps {
  readonly icon: string;
  readonly label: string;
  readonly address: string;
}

/** A way to a page outside the app. */
export function SupportRow({ icon, label, address }: SupportRowProps) {
  return (
    <button type="button" className={styles.row} onClick={() => openBrowserUrl(address)}>
      <IonIcon className={styles.icon} icon={icon} aria-hidden="true" />
      <span className={styles.label}>{label}</span>
      <IonIcon className={styles.open} icon={openOutline} flipRtl aria-hidden="true" />
    </button>
  );
}
