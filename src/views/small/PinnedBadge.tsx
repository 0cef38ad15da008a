import { pin } from 'ionicons/icons';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import styles from './PinnedBadge.module.css';

export function PinnedBadge() {
  return (
    <span className={styles.badge}>
      <Icon icon={pin} />
      {text('pinned')}
    </span>
  );
}
