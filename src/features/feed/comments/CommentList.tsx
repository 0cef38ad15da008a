/*
 * Draws the comments of a post as a paged list. It bundles what a row needs besides its comment
 * into one context, and leaves paging, the placeholder and the empty state to `AppPagedListView`.
 */
import { type Ref, useMemo } from 'react';
import { useGuard } from '#/core/state/useGuard';
import { text } from '#/messages/text';
import type { PostDetailsEntity } from '#/models/feed/records';
import { SpeechBubbles } from '#/views/art/SpeechBubbles';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { EmptyState } from '#/views/loading/EmptyState';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import styles from './CommentList.module.css';
import { CommentRow } from './CommentRow';
import type { Comments } from './useComments';

interface CommentListProps {
  /** An empty element above the newest comment, used to scroll to it. */
  readonly ref: Ref<HTMLDivElement>;
  readonly comments: Comments;
  readonly post: PostDetailsEntity;
  readonly groupId: string;
  readonly isMember: boolean;
  readonly mayComment: boolean;
}

export function CommentList(props: CommentListProps) {
  const { ref, comments, post, groupId, isMember, mayComment } = props;
  const guard = useGuard();
  // `CommentRow` is memoized and compares its props by identity, so a new object at each drawing
  // would redraw the rows for nothing. The context is replaced when one of these five values
  // changes, for example when the post is a new object with another count.
  const context = useMemo(
    () => ({ post, groupId, mayClap: isMember, comments, guard }),
    [post, groupId, isMember, comments, guard],
  );
  // Without comments, those who may write one see a title and an invitation; others get the bare
  // statement as the message.
  return (
    <section className={styles.comments} aria-label={text('comments')}>
      <div ref={ref} className={styles.scrollTarget} />
      <AppPagedListView
        pagination={comments}
        loading={<LoadingPlaceholderList tile="avatarAndLine" count={4} />}
        empty={
          <EmptyState
            picture={<SpeechBubbles />}
            title={mayComment ? text('no_comments') : undefined}
            message={text(mayComment ? 'no_comments_description' : 'no_comments')}
          />
        }
      >
        {(comment) => <CommentRow comment={comment} context={context} />}
      </AppPagedListView>
    </section>
  );
}
