import { gitNetworkOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import styles from './ChartButton.module.css';

interface ChartButtonProps {
  /** Whose place in the company it shows. */
  readonly name: string;
  readonly onPress: () => void;
}

export function ChartButton({ name, onPress }: ChartButtonProps) {
  return (
    <button
      type="button"
      className={styles.button}
      aria-label={`${text('org_chart')}: ${name}`}
      onClick={onPress}
    >
      <Icon className={styles.icon} icon={gitNetworkOutline} />
    </button>
  );
}
