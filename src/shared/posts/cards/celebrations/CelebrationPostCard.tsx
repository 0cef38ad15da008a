import { text } from '#/messages/text';
import { useMay } from '#/models/access/may';
import { Picture } from '#/views/media/Picture';
import type { PostCardProps } from '../callbacks';
import { CardHeader, CardSign } from '../parts/CardHeader';
import { PostActionBar } from '../parts/PostActionBar';
import { CelebrantStrip } from './CelebrantStrip';
import styles from './CelebrationPostCard.module.css';
import { celebrationPicture, eventDay } from './celebration';
import { occasionOf } from './occasions';

/** A birthday, a work anniversary or a first day: a picture with the people before it. */
export function CelebrationPostCard({ post, callbacks }: PostCardProps) {
  const hasWishes = useMay('wishboards');
  const { title, icon, Drawing } = occasionOf(post.postType);
  return (
    <>
      <div className={styles.head}>
        <CardHeader post={post} callbacks={callbacks} picture={<CardSign icon={icon} />}>
          <h2 className={styles.title}>{text(title)}</h2>
          <p className={styles.day}>{eventDay(post)}</p>
        </CardHeader>
      </div>
      <div className={post.tags.length > 2 ? styles.stage : styles.smallStage}>
        <Picture
          address={celebrationPicture(post)}
          placeholder={
            <div className={post.tags.length > 0 ? styles.ground : styles.lonelyGround}>
              <Drawing />
            </div>
          }
        />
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
