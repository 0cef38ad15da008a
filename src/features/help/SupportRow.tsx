import { openOutline } from 'ionicons/icons';
import { openBrowserUrl } from '#/core/addresses/openBrowserUrl';
import { pause } from '#/core/pause';
import { useWork } from '#/core/state/useWork';
import { Icon } from '#/views/art/Icon';
import styles from './SupportRow.module.css';

interface SupportRowProps {
  readonly icon: string;
  readonly label: string;
  readonly address: string;
}

/** A second tap that comes before the tab has covered the app would open another one. */
const UNTIL_COVERED = 1000;

/** A way to a page outside the app. */
export function SupportRow({ icon, label, address }: SupportRowProps) {
  const [open] = useWork(async () => {
    await openBrowserUrl(address);
    await pause(UNTIL_COVERED);
  });
  return (
    <button type="button" className={styles.row} onClick={() => open()}>
      <Icon className={styles.icon} icon={icon} />
      <span className={styles.label}>{label}</span>
      <Icon className={styles.open} icon={openOutline} flipRtl />
    </button>
  );
}
