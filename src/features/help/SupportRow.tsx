/*
 * Draws a row with an icon and a label that hands its address to the browser when pressed.
 */
import { openOutline } from 'ionicons/icons';
import { openBrowserUrl } from '#/core/addresses/openBrowserUrl';
import { Icon } from '#/views/art/Icon';
import styles from './SupportRow.module.css';

interface SupportRowProps {
  readonly icon: string;
  readonly label: string;
  readonly address: string;
}

/** A way to a page outside the app. */
export function SupportRow({ icon, label, address }: SupportRowProps) {
  // With `type="button"`, a press doesn't submit a surrounding form, as the default type would.
  return (
    <button type="button" className={styles.row} onClick={() => openBrowserUrl(address)}>
      <Icon className={styles.icon} icon={icon} />
      <span className={styles.label}>{label}</span>
      <Icon className={styles.open} icon={openOutline} flipRtl />
    </button>
  );
}
