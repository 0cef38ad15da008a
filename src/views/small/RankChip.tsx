import { trophy } from 'ionicons/icons';
import { Icon } from '#/views/art/Icon';
import styles from './RankChip.module.css';

export function RankChip({ rank }: { readonly rank: number }) {
  return (
    <span className={styles.chip}>
      <Icon icon={trophy} />
      <bdi className={styles.rank}>{rank}</bdi>
    </span>
  );
}
