import { arrowRedoOutline, chatbubbleOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { PostDetailsEntity } from '#/models/feed/records';
import { showClapUsers } from '#/shared/people/peopleSheets';
import { Icon } from '#/views/art/Icon';
import { LikeButton } from '#/views/media/LikeButton';
import type { PostCardProps } from '../callbacks';
import styles from './PostActionBar.module.css';
import { useLongPress } from './useLongPress';
import { useLongSpacePress } from './useLongSpacePress';

/** Buttons to clap, comment and share. A long press on the clap button lists the people who have clapped. */
export function PostActionBar({ post, callbacks }: Pick<PostCardProps, 'post' | 'callbacks'>) {
  const { onClapToggle, onOpenDetails, onOpenOptions } = callbacks;
  const showClaps = () => showClapUsers(post);
  const longPress = useLongPress(showClaps);
  const longSpacePress = useLongSpacePress(showClaps);
  return (
    <div className={styles.bar}>
      <span className={styles.claps} {...longPress} {...longSpacePress}>
        <LikeButton
          liked={post.isClapped}
          count={post.clapCount}
          onPress={onClapToggle && (() => onClapToggle(post))}
        />
      </span>
      <button type="button" className={styles.comments} onClick={() => onOpenDetails(post)}>
        <Icon className={styles.icon} icon={chatbubbleOutline} />
        <bdi>{commentLabel(post)}</bdi>
      </button>
      <button
        type="button"
        className={styles.share}
        aria-label={text('share')}
        onClick={() => onOpenOptions(post, 'share')}
      >
        <Icon className={styles.icon} icon={arrowRedoOutline} flipRtl />
      </button>
    </div>
  );
}

/**
 * The backend sends two counts: `commentCount` decides whether there are comments, and `commentsCount` is
 * the number to show. "Comment" isn't translated.
 */
function commentLabel({ commentCount, commentsCount }: PostDetailsEntity): string {
  if (commentCount < 1) return text('comment');
  return `${commentsCount || commentCount} ${commentCount < 2 ? 'Comment' : text('comments')}`;
}
