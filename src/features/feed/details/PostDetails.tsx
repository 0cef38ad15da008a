import { useMemo } from 'react';
import { plainText } from '#/core/rich-text/plainText';
import { text } from '#/messages/text';
import { FeedPostVariant } from '#/models/enumerations';
import type { PostDetailsEntity } from '#/models/feed/records';
import type { GroupDetailsEntity } from '#/models/groups/records';
import { usePostActions } from '#/shared/posts/actions/usePostActions';
import { PostCard } from '#/shared/posts/cards/PostCard';
import { ErrorBoundary } from '#/views/frame/ErrorBoundary';
import { usePageTitle } from '#/views/frame/PageContext';
import { ItemError } from '#/views/list/listStates';
import styles from './PostDetails.module.css';

interface PostDetailsProps {
  readonly post: PostDetailsEntity;
  readonly group: GroupDetailsEntity | undefined;
  readonly onComment: () => void;
  readonly closePage: () => unknown;
}

export function PostDetails({ post, group, onComment, closePage }: PostDetailsProps) {
  const actions = usePostActions({ group, closePage });
  const callbacks = useMemo(() => ({ ...actions, onOpenDetails: onComment }), [actions, onComment]);
  // Use the first line of the post as the title, to distinguish posts in the browser history.
  const firstLine = useMemo(
    () => plainText(post.message).trim().split('\n', 1).join(),
    [post.message],
  );
  usePageTitle(firstLine || text('view_comments'));
  return (
    <div className={styles.post}>
      <ErrorBoundary fallback={<ItemError />}>
        <PostCard post={post} variant={FeedPostVariant.details} callbacks={callbacks} />
      </ErrorBoundary>
    </div>
  );
}
