import { fullNameOf } from '#/core/format/names';
import type { OverAllUserModel } from '#/models/leaderboard/records';
import { showUserProfile } from '#/navigation/showUserProfile';
import { RankCrown } from '#/views/art/RankBadge';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { personOf } from '../personOf';
import { RankSign } from '../RankSign';
import { ScoreChip } from '../ScoreChip';
import styles from './PodiumCard.module.css';

/** One of the best, with their medal. */
export function PodiumCard({ entry }: { readonly entry: OverAllUserModel }) {
  const person = personOf(entry);
  const name = fullNameOf(person);
  const isFirst = entry.rank === '1';
  return (
    <button
      type="button"
      className={styles.card}
      onClick={() =>
        showUserProfile(String(entry.userId), { name, picture: person.profileImageDp })
      }
    >
      {isFirst && <RankCrown rank={1} />}
      <AvatarImageView address={person.profileImageDp} name={name} size={isFirst ? 84 : 64} />
      <span className={styles.medal}>
        <RankSign rank={entry.rank} />
      </span>
      <bdi className={styles.name}>{name}</bdi>
      <bdi className={styles.designation}>{person.designationName}</bdi>
      <ScoreChip score={entry.karma} />
    </button>
  );
}
