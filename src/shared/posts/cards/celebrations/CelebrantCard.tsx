import type { PostDetailsEntity, TagsInfo } from '#/models/feed/records';
import styles from './CelebrantCard.module.css';
import { PersonPhoto } from './PersonPhoto';
import { WishButton } from './WishButton';
import { YearsBadge } from './YearsBadge';

interface CelebrantCardProps {
  readonly post: PostDetailsEntity;
  readonly person: TagsInfo;
  readonly isHorizontal: boolean;
  readonly onOpen: () => void;
  readonly onWish: () => void;
}

/** A colleague to congratulate, in a post of the feed. */
export function CelebrantCard({ post, person, isHorizontal, onOpen, onWish }: CelebrantCardProps) {
  return (
    <div className={isHorizontal ? styles.row : styles.card}>
      <button type="button" className={styles.person} onClick={onOpen}>
        <PersonPhoto person={person} />
        <span className={styles.text}>
          <bdi className={styles.name}>{person.name}</bdi>
          <bdi className={styles.designation}>{person.designationName}</bdi>
        </span>
      </button>
      <YearsBadge post={post} person={person} />
      <WishButton onPress={onWish} />
    </div>
  );
}
