/*
 * Carries out a clap or a deletion that the user asks for at a comment. Both run under the
 * context's guard and publish their result through `commentUpdates` or `postUpdates` after the
 * backend has answered, instead of changing the page directly.
 */
import { run } from '#/core/operations/run';
import { submitWithGuard } from '#/core/outbox/runSubmission';
import type { SubmissionResult } from '#/core/outbox/submission';
import { commentUpdates } from '#/models/comments/commentUpdates';
import { clapOnComment } from '#/models/comments/operations';
import type { CommentDetailEntity } from '#/models/comments/records';
import { postUpdates } from '#/models/feed/postUpdates';
import { appNavigator } from '#/navigation/appNavigator';
import { applyClap } from '#/shared/posts/actions/clap';
import { confirmDeletion } from '#/shared/posts/options/confirmDeletion';
import { messageExcerpt } from '#/shared/posts/submissions';
import type { CommentContext } from './commentContext';
import { commentDeletion } from './submissions';

export function clapForComment(
  comment: CommentDetailEntity,
  { post, guard }: CommentContext,
): void {
  const { commentId, isClapped } = comment;
  // The wanted state comes from the comment as it was drawn at the tap. Two quick taps on an
  // unclapped comment thus both ask for a clap, and the second doesn't undo the first.
  const clap = async () => {
    await run(clapOnComment, { postId: post.postId, commentId, clap: !isClapped });
    commentUpdates.change(commentId, applyClap(!isClapped));
  };
  void guard(clap);
}

export async function askToDelete(
  { commentId, message: body }: CommentDetailEntity,
  { post, guard }: CommentContext,
): Promise<void> {
  if (!(await confirmDeletion('delete_comment', 'delete_comment_confirmation'))) return;
  const { postId, commentCount, commentsCount } = post;
  const onSuccess = ({ message }: SubmissionResult) => {
    // Both counts go down by one from those of the context's post, and 0 stays 0.
    postUpdates.change(postId, {
      commentCount: Math.max(0, commentCount - 1),
      commentsCount: Math.max(0, commentsCount - 1),
    });
    appNavigator().showToast(message);
  };
  const input = { postId, commentId, words: messageExcerpt(body) };
  await submitWithGuard(guard, commentDeletion, input, onSuccess);
}
