import type { OverAllUserModel } from '#/models/leaderboard/records';
import { RankingRow } from '../RankingRow';
import { PodiumCard } from './PodiumCard';
import { podiumRowStartingWith } from './podium';
import styles from './RankingEntry.module.css';

interface RankingEntryProps {
  readonly entry: OverAllUserModel;
  readonly ranking: readonly OverAllUserModel[];
}

/** Renders an entry as a row, or the row of the podium that starts with it. */
export function RankingEntry({ entry, ranking }: RankingEntryProps) {
  const podiumRow = podiumRowStartingWith(entry, ranking);
  if (!podiumRow) return <RankingRow entry={entry} />;
  if (podiumRow.length === 0) return null;
  return (
    <div className={styles.podium}>
      {podiumRow.map((entry) => (
        <PodiumCard key={entry.userId} entry={entry} />
      ))}
    </div>
  );
}
