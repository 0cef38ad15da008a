import { Icon } from '#/views/art/Icon';
import styles from './MenuRow.module.css';

interface MenuRowProps {
  readonly icon: string;
  readonly label: string;
  readonly onPress: () => void;
}

export function MenuRow({ icon, label, onPress }: MenuRowProps) {
  return (
    <button type="button" className={styles.row} onClick={onPress}>
      <span className={styles.icon}>
        <Icon icon={icon} flipRtl />
      </span>
      {label}
    </button>
  );
}
