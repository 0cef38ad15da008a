import type { OverAllUserModel } from '#/models/leaderboard/records';
import { PersonRow } from '#/shared/people/PersonRow';
import { personOf } from './personOf';
import styles from './RankingRow.module.css';
import { RankSign } from './RankSign';
import { ScoreChip } from './ScoreChip';

export const RankingRow = ({ entry }: { readonly entry: OverAllUserModel }) => (
  <div className={styles.row}>
    <PersonRow {...personOf(entry)} before={<RankSign rank={entry.rank} />}>
      <ScoreChip score={entry.karma} />
    </PersonRow>
  </div>
);
