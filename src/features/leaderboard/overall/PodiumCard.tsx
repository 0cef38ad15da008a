import type { OverAllUserModel } from '#/models/leaderboard/records';
import { RankCrown } from '#/views/art/RankBadge';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { RankLabel } from '../RankLabel';
import { rankedPerson } from '../rankedPerson';
import { ScoreChip } from '../ScoreChip';
import styles from './PodiumCard.module.css';

export function PodiumCard({ entry }: { readonly entry: OverAllUserModel }) {
  const { name, picture, detail, onPress } = rankedPerson(entry);
  const isFirst = entry.rank === '1';
  return (
    <button type="button" className={styles.card} onClick={onPress}>
      {isFirst && <RankCrown rank={1} />}
      <AvatarImageView url={picture} name={name} size={isFirst ? 84 : 64} />
      <span className={styles.medal}>
        <RankLabel rank={entry.rank} />
      </span>
      <bdi className={styles.name}>{name}</bdi>
      <bdi className={styles.designation}>{detail}</bdi>
      <ScoreChip score={entry.karma} />
    </button>
  );
}
