import { useMemo } from 'react';
import { plainText } from '#/core/rich-text/plainText';
import { text } from '#/messages/text';
import { FeedPostVariant } from '#/models/enumerations';
import type { PostDetailsEntity } from '#/models/feed/records';
import type { GroupDetailsEntity } from '#/models/groups/records';
import { usePostActions } from '#/shared/posts/actions/usePostActions';
import { PostCard } from '#/shared/posts/cards/PostCard';
import { usePageTitle } from '#/views/frame/PageContext';
import { WithoutFailure } from '#/views/frame/WithoutFailure';
import { ItemFailed } from '#/views/list/states';
import styles from './OpenPost.module.css';

interface OpenPostProps {
  readonly post: PostDetailsEntity;
  readonly group: GroupDetailsEntity | undefined;
  /** The user wants to write a comment. */
  readonly onComment: () => void;
  readonly closePage: () => unknown;
}

/** The post at the head of its own page. */
export function OpenPost({ post, group, onComment, closePage }: OpenPostProps) {
  const actions = usePostActions({ group, closePage });
  const callbacks = useMemo(() => ({ ...actions, onOpenDetails: onComment }), [actions, onComment]);
  // The post's first line tells it from others in the browser's history.
  const words = useMemo(() => plainText(post.message).trim().split('\n', 1).join(), [post.message]);
  usePageTitle(words || text('view_comments'));
  return (
    <div className={styles.post}>
      <WithoutFailure instead={<ItemFailed />}>
        <PostCard post={post} variant={FeedPostVariant.details} callbacks={callbacks} />
      </WithoutFailure>
    </div>
  );
}
