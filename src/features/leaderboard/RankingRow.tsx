import { fullNameOf } from '#/core/format/names';
import type { OverAllUserModel } from '#/models/leaderboard/records';
import { showUserProfile } from '#/navigation/showUserProfile';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { personOf } from './personOf';
import styles from './RankingRow.module.css';
import { RankSign } from './RankSign';
import { ScoreChip } from './ScoreChip';

interface RankingRowProps {
  readonly entry: OverAllUserModel;
  /** It is the place of whoever looks. */
  readonly isOwn?: boolean;
}

export function RankingRow({ entry, isOwn }: RankingRowProps) {
  const person = personOf(entry);
  const name = fullNameOf(person);
  return (
    <button
      type="button"
      className={isOwn ? styles.own : styles.row}
      onClick={() => showUserProfile(String(entry.userId))}
    >
      <RankSign rank={entry.rank} />
      <AvatarImageView address={person.profileImageDp} name={name} size={40} />
      <span className={styles.about}>
        <bdi className={styles.name}>{name}</bdi>
        <bdi className={styles.designation}>{person.designationName}</bdi>
      </span>
      <ScoreChip score={entry.karma} />
    </button>
  );
}
