import type { OverAllUserModel } from '#/models/leaderboard/records';
import { PersonRow } from '#/shared/people/PersonRow';
import styles from './RankingRow.module.css';
import { RankLabel } from './RankLabel';
import { rankedPerson } from './rankedPerson';
import { ScoreChip } from './ScoreChip';

export const RankingRow = ({ entry }: { readonly entry: OverAllUserModel }) => (
  <div className={styles.row}>
    <PersonRow {...rankedPerson(entry)} leading={<RankLabel rank={entry.rank} />}>
      <ScoreChip score={entry.karma} />
    </PersonRow>
  </div>
);
