import { useRef } from 'react';
import { run } from '#/core/operations/run';
import { plainText } from '#/core/rich-text/plainText';
import { useGuard } from '#/core/state/useGuard';
import { useWork } from '#/core/state/useWork';
import { commentUpdates } from '#/models/comments/commentUpdates';
import { createComment, fetchComments } from '#/models/comments/operations';
import { fetchFeedPost } from '#/models/feed/operations';
import type { Writing } from '#/shared/compose/useDraft';
import type { CommentPlace } from './commentPlace';
import { writtenComment } from './writtenComment';

/**
 * Sends what has been written below a post. Should the answer get lost, a look at the comments tells
 * whether it has arrived, so that it never stands there twice.
 */
export function useSendComment(
  { postId, groupId, comments }: Pick<CommentPlace, 'comments' | 'groupId'> & { postId: string },
  { draft, complete }: Pick<Writing, 'draft' | 'complete'>,
  onSent: () => void,
): [start: () => Promise<void>, isSending: boolean] {
  const guard = useGuard();
  const earlier = useRef<ReadonlySet<string>>(new Set());

  /** It stays in the field until it stands below the post: who saw it nowhere would write it again. */
  const showSent = async () => {
    await comments.arrival();
    onSent();
  };
  const send = async () => {
    earlier.current = new Set(comments.items.map(({ commentId }) => commentId));
    const comment = writtenComment(await complete(), { postId, groupId });
    await run(createComment, { ...comment, greetings: draft.files.gifs });
    await showSent();
    // By itself: should it fail, trying again must not write the comment twice.
    void guard(() => run(fetchFeedPost, postId), { showLoading: false });
  };
  const findOut = async () => {
    const text = plainText(JSON.stringify(writtenComment(draft, { postId, groupId }).body));
    const newest = await run(fetchComments, { input: postId, offset: 0, page: 0 });
    const hasArrived = newest.some(
      ({ commentId, isCreator, message }) =>
        isCreator && !earlier.current.has(commentId) && plainText(message) === text,
    );
    if (!hasArrived) return false;
    commentUpdates.reload(postId);
    await showSent();
    return true;
  };
  return useWork(send, { findOut });
}
