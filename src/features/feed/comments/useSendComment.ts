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

export function useSendComment(
  { postId, groupId, comments }: PostWithComments,
  { complete, draft }: Pick<MessageEditor, 'complete' | 'draft'>,
  onSent: () => void,
): [start: () => Promise<void>, isSending: boolean] {
  const guard = useGuard();
  const finish = async () => {
    // Keep the text in the field until the comment is visible. Otherwise users may think that it was lost.
    await comments.waitForPendingPage();
    announceToScreenReader('sent');
    onSent();
    // Don't wait for the refetch. If the refetch failed, "Try Again" would send the comment a
    // second time.
    void guard(() => run(fetchFeedPost, postId));
  };
  const [start, isSending] = useSubmission(newComment, {
    draft,
    // Return `undefined` until the comments have loaded. Otherwise, an older comment with the same text
    // could be mistaken for the new one.
    before() {
      const { items, status } = comments.list.value;
      const hasLoaded = items.length > 0 || status === 'noItemsFound';
      return hasLoaded ? items.map(({ commentId }) => commentId) : undefined;
    },
    onSuccess: finish,
    async continueEditing(_, sentContent, newContent) {
      const openEditor = await prepareCommentEdit(sentContent, newContent);
      await finish();
      openEditor();
    },
  });
  const getComment = async () => ({ ...fromEditorContent(await complete(), groupId), postId });
  return [() => start(getComment()), isSending];
}

/**
 * Prepares an edit of a comment that was already sent. The edit contains what the user has changed in the
 * text since then.
 * @returns a function that opens the editor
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
