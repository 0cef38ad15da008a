import type { Query } from '#/core/state/useQuery';
import type { OverAllUserModel } from '#/models/leaderboard/records';
import { QueryError } from '#/views/query/QueryError';
import { RankingRow } from '../RankingRow';
import styles from './OwnRanking.module.css';

export function OwnRanking({ place }: { readonly place: Query<OverAllUserModel> }) {
  const { value } = place;
  if (!value) return <QueryError query={place} />;
  if (value.userId <= 0) return null;
  return (
    <div className={styles.bar}>
      <RankingRow entry={value} />
    </div>
  );
}
