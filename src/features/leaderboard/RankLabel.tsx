import { type Rank, RankBadge } from '#/views/art/RankBadge';
import styles from './RankLabel.module.css';

const medals: Readonly<Record<string, Rank>> = { 1: 1, 2: 2, 3: 3 };

export function RankLabel({ rank }: { readonly rank: string }) {
  const medal = medals[rank];
  return medal ? (
    <span className={styles.rank} role="img" aria-label={rank}>
      <RankBadge rank={medal} />
    </span>
  ) : (
    <span className={styles.rank}>{rank}</span>
  );
}
