import type { PostDetailsEntity, TagsInfo } from '#/models/feed/records';
import styles from './CelebrantCard.module.css';
import { PersonPhoto } from './PersonPhoto';
import { WishButton } from './WishButton';
import { YearsBadge } from './YearsBadge';

interface CelebrantCardProps {
  readonly post: PostDetailsEntity;
  readonly person: TagsInfo;
  readonly onOpen: () => void;
  readonly onWish: () => void;
}

/** Somebody to congratulate, on the card of the day. */
export function CelebrantCard({ post, person, onOpen, onWish }: CelebrantCardProps) {
  return (
    <div className={styles.card}>
      <button type="button" className={styles.person} onClick={onOpen}>
        <PersonPhoto person={person} />
        <bdi className={styles.name}>{person.name}</bdi>
        <bdi className={styles.designation}>{person.designationName}</bdi>
      </button>
      <YearsBadge post={post} person={person} />
      <WishButton onPress={onWish} />
    </div>
  );
}
