import { run } from '#/core/operations/run';
import { sendingOnce } from '#/core/state/change';
import { arrived } from '#/messages/arrived';
import { commentUpdates } from '#/models/comments/commentUpdates';
import { clapOnComment, deleteComment } from '#/models/comments/operations';
import type { CommentDetailEntity } from '#/models/comments/records';
import { postUpdates } from '#/models/feed/postUpdates';
import { appNavigator } from '#/navigation/appNavigator';
import { clapped } from '#/shared/posts/actions/clap';
import { confirmDeletion } from '#/shared/posts/options/confirmDeletion';
import type { CommentPlace } from './commentPlace';
import { lookUpComment } from './lookUpComment';

export function clapForComment(comment: CommentDetailEntity, { post, guard }: CommentPlace): void {
  const { commentId, isClapped } = comment;
  const clap = async () => {
    await run(clapOnComment, { postId: post.postId, commentId, clap: !isClapped });
    commentUpdates.change(commentId, clapped(!isClapped));
  };
  void guard(clap);
}

export async function askToDelete(
  { commentId }: CommentDetailEntity,
  place: CommentPlace,
): Promise<void> {
  if (!(await confirmDeletion('delete_comment', 'delete_comment_confirmation'))) return;
  const { postId, commentCount, commentsCount } = place.post;
  const deletion = sendingOnce({
    send: () => run(deleteComment, { postId, commentId }),
    lookAfter: async () => ((await lookUpComment(commentId, place)) ? undefined : arrived()),
    isSameTwice: true,
    done: ({ message }) => {
      postUpdates.change(postId, {
        commentCount: Math.max(0, commentCount - 1),
        commentsCount: Math.max(0, commentsCount - 1),
      });
      appNavigator().showToast(message);
    },
  });
  await place.guard(deletion, { looksFirst: true, showLoading: true });
}
