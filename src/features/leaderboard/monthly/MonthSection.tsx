import { text } from '#/messages/text';
import type { OverAllUserModel } from '#/models/leaderboard/records';
import { RankingRow } from '../RankingRow';
import styles from './MonthSection.module.css';

interface MonthSectionProps {
  readonly title: string;
  readonly winners: readonly OverAllUserModel[];
}

export const MonthSection = ({ title, winners }: MonthSectionProps) => (
  <section>
    {title && <h2 className={styles.month}>{title}</h2>}
    {winners.map((entry) => (
      <RankingRow key={entry.userId} entry={entry} />
    ))}
    {winners.length === 0 && <p className={styles.empty}>{text('no_data')}</p>}
  </section>
);
