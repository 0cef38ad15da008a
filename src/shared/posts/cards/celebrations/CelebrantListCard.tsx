import type { PostDetailsEntity, TagsInfo } from '#/models/feed/records';
import { openProfile, toPersonPreview } from '#/shared/people/openProfile';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import styles from './CelebrantListCard.module.css';
import { WishButton } from './WishButton';
import { YearsBadge } from './YearsBadge';

interface CelebrantListCardProps {
  readonly post: PostDetailsEntity;
  readonly person: TagsInfo;
  readonly onWish: () => void;
}

/** A colleague to congratulate, on the page that lists everybody. */
export function CelebrantListCard({ post, person, onWish }: CelebrantListCardProps) {
  const { avatar, name, designationName, userId } = person;
  const openCelebrant = userId ? () => openProfile(userId, toPersonPreview(person)) : undefined;
  return (
    <div className={styles.card}>
      <AvatarImageView url={avatar} name={name} size={120} onPress={openCelebrant} />
      <YearsBadge post={post} person={person} />
      <bdi className={styles.name}>{name}</bdi>
      <bdi className={styles.designation}>{designationName}</bdi>
      <WishButton onPress={onWish} />
    </div>
  );
}
