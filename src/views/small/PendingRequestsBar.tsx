import { chevronForward } from 'ionicons/icons';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import styles from './PendingRequestsBar.module.css';

interface PendingRequestsBarProps {
  readonly message: string;
  readonly onView: () => void;
}

/** A bar at the top of a page that opens the requests waiting for the user's decision. */
export const PendingRequestsBar = ({ message, onView }: PendingRequestsBarProps) => (
  <button type="button" className={styles.bar} onClick={onView}>
    <span className={styles.message}>{message}</span>
    <span className={styles.view}>{text('view')}</span>
    <Icon icon={chevronForward} flipRtl />
  </button>
);
