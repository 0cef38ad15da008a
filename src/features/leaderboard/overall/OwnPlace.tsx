import type { Query } from '#/core/state/useQuery';
import type { OverAllUserModel } from '#/models/leaderboard/records';
import { QueryFailed } from '#/views/query/QueryFailed';
import { RankingRow } from '../RankingRow';
import styles from './OwnPlace.module.css';

/** The signed-in user's own place in the ranking. */
export function OwnPlace({ place }: { readonly place: Query<OverAllUserModel> }) {
  const { value } = place;
  if (!value) return <QueryFailed query={place} />;
  if (value.userId <= 0) return null;
  return (
    <div className={styles.bar}>
      <RankingRow entry={value} />
    </div>
  );
}
