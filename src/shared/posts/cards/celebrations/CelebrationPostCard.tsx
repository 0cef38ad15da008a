/*
 * Draws a celebration post: a header with the occasion's icon, title and day, then a stage with
 * the picture and the tagged people. The post type selects the occasion, whose illustration also
 * serves as the picture's placeholder.
 */
import { text } from '#/messages/text';
import { useHasPermission } from '#/models/access/permissions';
import { Picture } from '#/views/media/Picture';
import type { PostCardProps } from '../callbacks';
import { CardHeader, CardIcon } from '../parts/CardHeader';
import { PostActionBar } from '../parts/PostActionBar';
import { CelebrantStrip } from './CelebrantStrip';
import styles from './CelebrationPostCard.module.css';
import { celebrationPicture, eventDayText } from './celebration';
import { getOccasion } from './occasions';

export function CelebrationPostCard({ post, callbacks }: PostCardProps) {
  // Without this permission, the card ends with the bar to clap, comment and share. `openWishes`
  // tests the same permission, and without it leads to the post's details.
  const hasWishboards = useHasPermission('wishboards');
  const { title, icon, Illustration } = getOccasion(post.postType);
  // The stage's class changes at the third tag: two people still get `smallStage`. Without tags,
  // the placeholder has a class of its own.
  return (
    <>
      <div className={styles.head}>
        <CardHeader post={post} callbacks={callbacks} picture={<CardIcon icon={icon} />}>
          <h2 className={styles.title}>{text(title)}</h2>
          <p className={styles.day}>{eventDayText(post)}</p>
        </CardHeader>
      </div>
      <div className={post.tags.length > 2 ? styles.stage : styles.smallStage}>
        <Picture
          url={celebrationPicture(post)}
          placeholder={
            <div className={post.tags.length > 0 ? styles.placeholder : styles.centeredPlaceholder}>
              <Illustration />
            </div>
          }
        />
        <CelebrantStrip post={post} callbacks={callbacks} />
      </div>
      {!hasWishboards && (
        <div className={styles.actions}>
          <PostActionBar post={post} callbacks={callbacks} />
        </div>
      )}
    </>
  );
}
