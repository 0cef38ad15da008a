import { required } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import { useSubmission } from '#/core/outbox/useSubmission';
import { useGuard } from '#/core/state/useGuard';
import { fetchFeedPost } from '#/models/feed/operations';
import { announceToScreenReader } from '#/navigation/liveRegion';
import { fromEditorContent } from '#/shared/compose/messageContent';
import { beginMessageEdit } from '#/shared/compose/useMessageEdit';
import type { MessageEditor } from '#/shared/compose/useMessageEditor';
import { openCommentEditor } from './CommentEditSheet';
import type { CommentContext } from './commentContext';
import {
  commentEdit,
  createEditId,
  findOwnComment,
  type NewComment,
  newComment,
} from './submissions';

interface PostWithComments extends Pick<CommentContext, 'comments' | 'groupId'> {
  readonly postId: string;
}

/** Sends what has been written below a post. */
export function useSendComment(
  { postId, groupId, comments }: PostWithComments,
  { complete, draft }: Pick<MessageEditor, 'complete' | 'draft'>,
  onSent: () => void,
): [start: () => Promise<void>, isSending: boolean] {
  const guard = useGuard();
  const finish = async () => {
    // It stays in the field until it shows below the post, so that it isn't taken for lost and written again.
    await comments.waitForPendingPage();
    announceToScreenReader('sent');
    onSent();
    // Not awaited: if it failed, "Try Again" would write the comment a second time.
    void guard(() => run(fetchFeedPost, postId));
  };
  const [start, isSending] = useSubmission(newComment, {
    draft,
    // Until they have loaded, an older comment in the same words would pass for the new one.
    before() {
      const { items, status } = comments.list.value;
      const areKnown = items.length > 0 || status === 'noItemsFound';
      return areKnown ? items.map(({ commentId }) => commentId) : undefined;
    },
    onSuccess: finish,
    async continueEditing(_, sentContent, newContent) {
      const openEditor = await prepareCommentEdit(sentContent, newContent);
      await finish();
      openEditor();
    },
  });
  const written = async () => ({ ...fromEditorContent(await complete(), groupId), postId });
  return [() => start(written()), isSending];
}

/**
 * Prepares to edit a comment that has arrived after all, with what its writer has changed since.
 * @returns what opens it
 */
async function prepareCommentEdit(
  sentComment: NewComment,
  newContent: NewComment,
): Promise<() => void> {
  const { postId, groupId } = sentComment;
  const comment = required(await findOwnComment(sentComment), 'comment');
  const id = createEditId(postId, comment.commentId);
  beginMessageEdit(commentEdit, id, comment, { before: sentComment, after: newContent });
  return () => void openCommentEditor({ comment, postId, groupId });
}
