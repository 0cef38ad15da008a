import { fullNameOf } from '#/core/format/names';
import type { OverAllUserModel } from '#/models/leaderboard/records';
import { showUserProfile } from '#/navigation/showUserProfile';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { NameLines } from '#/views/small/NameLines';
import { personOf } from './personOf';
import styles from './RankingRow.module.css';
import { RankSign } from './RankSign';
import { ScoreChip } from './ScoreChip';

interface RankingRowProps {
  readonly entry: OverAllUserModel;
  /** Whether this is the signed-in user's row. */
  readonly isOwn?: boolean;
}

export function RankingRow({ entry, isOwn }: RankingRowProps) {
  const person = personOf(entry);
  const name = fullNameOf(person);
  return (
    <button
      type="button"
      className={isOwn ? styles.own : styles.row}
      onClick={() =>
        showUserProfile(String(entry.userId), { name, picture: person.profileImageDp })
      }
    >
      <RankSign rank={entry.rank} />
      <AvatarImageView address={person.profileImageDp} name={name} size={40} />
      <NameLines name={name} detail={person.designationName} />
      <ScoreChip score={entry.karma} />
    </button>
  );
}
