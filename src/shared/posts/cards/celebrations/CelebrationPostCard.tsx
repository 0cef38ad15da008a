import { ellipsisVertical } from 'ionicons/icons';
import { text } from '#/messages/text';
import { useMay } from '#/models/access/may';
import { Icon } from '#/views/art/Icon';
import { Picture } from '#/views/media/Picture';
import type { PostCardProps } from '../callbacks';
import { PostActionBar } from '../parts/PostActionBar';
import { CelebrantStrip } from './CelebrantStrip';
import styles from './CelebrationPostCard.module.css';
import { celebrationPicture, eventDay } from './celebration';
import { FestiveGround } from './FestiveGround';

/** A birthday, a work anniversary or a first day: a picture with the people before it. */
export function CelebrationPostCard({ post, callbacks }: PostCardProps) {
  const hasWishes = useMay('wishboards');
  const day = eventDay(post);
  return (
    <>
      <div className={styles.stage}>
        <Picture
          address={celebrationPicture(post)}
          alt=""
          fit="cover"
          placeholder={<FestiveGround postType={post.postType} isAlone={post.tags.length === 0} />}
        />
        {day && <span className={styles.day}>{day}</span>}
        <button
          type="button"
          className={styles.options}
          aria-label={text('more_options')}
          onClick={() => callbacks.onOpenOptions(post, 'more')}
        >
          <Icon icon={ellipsisVertical} />
        </button>
        <CelebrantStrip post={post} callbacks={callbacks} />
      </div>
      {!hasWishes && (
        <div className={styles.actions}>
          <PostActionBar post={post} callbacks={callbacks} />
        </div>
      )}
    </>
  );
}
