/*
 * Draws one comment with its author, age, actions and content. The row and its options button open
 * the same menu, and `getCommentOptions` decides whether there is one. Claps and options work on
 * the comment and the shared context, so the row keeps no state of its own about them.
 */
import { ellipsisHorizontal } from 'ionicons/icons';
import { type MouseEvent, memo } from 'react';
import { text } from '#/messages/text';
import type { CommentDetailEntity } from '#/models/comments/records';
import { profileOpener } from '#/shared/people/openProfile';
import { LinkPreviewCard } from '#/shared/posts/cards/attachments/LinkPreviewCard';
import { PostImagesGrid } from '#/shared/posts/cards/attachments/PostImagesGrid';
import { PostVideoPlayerView } from '#/shared/posts/cards/attachments/PostVideoPlayerView';
import { PostMessage } from '#/shared/posts/cards/parts/PostMessage';
import { useClock } from '#/views/format/clock';
import { feedRelativeTimeText } from '#/views/format/relativeTime';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { LikeButton } from '#/views/media/LikeButton';
import { IconButton } from '#/views/small/IconButton';
import { NameAndDetail } from '#/views/small/NameAndDetail';
import styles from './CommentRow.module.css';
import { clapForComment } from './commentActions';
import type { CommentContext } from './commentContext';
import { getCommentOptions, openCommentOptions } from './openCommentOptions';

interface CommentRowProps {
  readonly comment: CommentDetailEntity;
  readonly context: CommentContext;
}

/**
 * While both props are the same objects, a redraw of the list skips this row. A changed comment
 * must therefore arrive as a new object to become visible.
 */
export const CommentRow = memo(function CommentRow({ comment, context }: CommentRowProps) {
  const { commentsBy, isClapped, attachments } = comment;
  // The age counts from the last change, or from the creation if no change is recorded.
  const ageText = useClock(() => feedRelativeTimeText(comment.updatedAt || comment.createdAt));
  const clap = () => clapForComment(comment, context);
  const hasOptions = getCommentOptions(comment, context).length > 0;
  const openOptions = () => void openCommentOptions(comment, context);
  // Clicks on the buttons and links inside bubble up to the row. Without the `closest` check, a
  // clap or a press on the avatar would open the options as well, and the options button would
  // open them twice.
  const handlePress = ({ target }: MouseEvent) => {
    if (hasOptions && !(target as Element).closest('button, a')) openOptions();
  };
  // Without `mayClap` the like button gets no handler, so it just shows the state. The link
  // preview gives way as soon as there is an attachment.
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the button inside does the same
    <article className={styles.comment} onClick={handlePress}>
      <AvatarImageView
        url={commentsBy.avatar}
        name={commentsBy.name}
        size={36}
        onPress={profileOpener(commentsBy)}
      />
      <NameAndDetail name={commentsBy.name} detail={ageText} />
      <div className={styles.actions}>
        <LikeButton liked={isClapped} count={-1} onPress={context.mayClap ? clap : undefined} />
        <IconButton
          icon={ellipsisHorizontal}
          label={text('more_options')}
          // The hidden button keeps its space, so that the clap buttons of all comments are aligned.
          className={hasOptions ? undefined : styles.hiddenOptions}
          onClick={openOptions}
        />
      </div>
      <div className={styles.content}>
        <PostMessage message={comment.message} className={styles.message} />
        {attachments.length === 0 && <LinkPreviewCard link={comment.thumbnail} />}
        <PostVideoPlayerView attachments={attachments} />
        <PostImagesGrid attachments={attachments} isCompact />
      </div>
    </article>
  );
});
