import { star } from 'ionicons/icons';
import { Icon } from '#/views/art/Icon';
import styles from './ScoreChip.module.css';

export const ScoreChip = ({ score }: { readonly score: string }) => (
  <span className={styles.chip}>
    <Icon className={styles.star} icon={star} />
    {score}
  </span>
);
