import type { OverAllUserModel } from '#/models/leaderboard/records';
import { PersonRow } from '#/shared/people/PersonRow';
import { personOf } from './personOf';
import { RankSign } from './RankSign';
import { ScoreChip } from './ScoreChip';

export const RankingRow = ({ entry }: { readonly entry: OverAllUserModel }) => (
  <PersonRow {...personOf(entry)} before={<RankSign rank={entry.rank} />}>
    <ScoreChip score={entry.karma} />
  </PersonRow>
);
