import { chevronForward } from 'ionicons/icons';
import { Icon } from '#/views/art/Icon';
import styles from './ActionCard.module.css';

interface ActionCardProps {
  readonly icon: string;
  readonly title: string;
  readonly explanation: string;
  readonly onPress: () => void;
}

/** Something to do, and what will come of it. */
export const ActionCard = ({ icon, title, explanation, onPress }: ActionCardProps) => (
  <button type="button" className={styles.card} onClick={onPress}>
    <Icon icon={icon} className={styles.icon} />
    <span className={styles.words}>
      <span className={styles.title}>{title}</span>
      <span className={styles.explanation}>{explanation}</span>
    </span>
    <Icon icon={chevronForward} flipRtl className={styles.arrow} />
  </button>
);
