import { useChange } from '#/core/changes/useChange';
import { required } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import { useGuard } from '#/core/state/useGuard';
import { fetchFeedPost } from '#/models/feed/operations';
import { sayAloud } from '#/navigation/sayAloud';
import { beginRewriting } from '#/shared/compose/useRewriting';
import type { Writing } from '#/shared/compose/useWriting';
import { writtenFrom } from '#/shared/compose/written';
import { openCommentEditor } from './CommentEditSheet';
import { commentEdit, commenting, findOwnComment, idOfEdit, type NewComment } from './changes';
import type { CommentPlace } from './commentPlace';

interface PostWithComments extends Pick<CommentPlace, 'comments' | 'groupId'> {
  readonly postId: string;
}

/** Sends what has been written below a post. */
export function useSendComment(
  { postId, groupId, comments }: PostWithComments,
  { complete, draft }: Pick<Writing, 'complete' | 'draft'>,
  onSent: () => void,
): [start: () => Promise<void>, isSending: boolean] {
  const guard = useGuard();
  const finish = async () => {
    // It stays in the field until it shows below the post, so that it isn't taken for lost and written again.
    await comments.arrival();
    sayAloud('sent');
    onSent();
    // Not awaited: if it failed, "Try Again" would write the comment a second time.
    void guard(() => run(fetchFeedPost, postId));
  };
  const [start, isSending] = useChange(commenting, {
    draft,
    // Until they have loaded, an older comment in the same words would pass for the new one.
    before() {
      const { items, status } = comments.list.value;
      const areKnown = items.length > 0 || status === 'noItemsFound';
      return areKnown ? items.map(({ commentId }) => commentId) : undefined;
    },
    done: finish,
    async continueEditing(_, arrived, entered) {
      const openEditor = await takeToComment(arrived, entered);
      await finish();
      openEditor();
    },
  });
  const written = async () => ({ ...writtenFrom(await complete(), groupId), postId });
  return [() => start(written()), isSending];
}

/**
 * Prepares to edit a comment that has arrived after all, with what its writer has changed since.
 * @returns what opens it
 */
async function takeToComment(sent: NewComment, now: NewComment): Promise<() => void> {
  const { postId, groupId } = sent;
  const comment = required(await findOwnComment(sent), 'comment');
  const id = idOfEdit(postId, comment.commentId);
  beginRewriting(commentEdit, id, comment, { before: sent, after: now });
  return () => void openCommentEditor({ comment, postId, groupId });
}
