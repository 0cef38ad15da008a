import type { OverAllUserModel } from '#/models/leaderboard/records';
import { RankingRow } from '../RankingRow';
import { PodiumCard } from './PodiumCard';
import { podiumRowStartingWith } from './podium';
import styles from './RankingEntry.module.css';

interface RankingEntryProps {
  readonly entry: OverAllUserModel;
  readonly ranking: readonly OverAllUserModel[];
}

/** One place of the ranking, or the line of the podium that begins with it. */
export function RankingEntry({ entry, ranking }: RankingEntryProps) {
  const line = podiumRowStartingWith(entry, ranking);
  if (!line) return <RankingRow entry={entry} />;
  if (line.length === 0) return null;
  return (
    <div className={styles.podium}>
      {line.map((entry) => (
        <PodiumCard key={entry.userId} entry={entry} />
      ))}
    </div>
  );
}
