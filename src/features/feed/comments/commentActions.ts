import { carryOut } from '#/core/changes/carryOut';
import type { Done } from '#/core/changes/change';
import { run } from '#/core/operations/run';
import { commentUpdates } from '#/models/comments/commentUpdates';
import { clapOnComment } from '#/models/comments/operations';
import type { CommentDetailEntity } from '#/models/comments/records';
import { postUpdates } from '#/models/feed/postUpdates';
import { appNavigator } from '#/navigation/appNavigator';
import { clapped } from '#/shared/posts/actions/clap';
import { firstWordsOf } from '#/shared/posts/changes';
import { confirmDeletion } from '#/shared/posts/options/confirmDeletion';
import { commentDeletion } from './changes';
import type { CommentPlace } from './commentPlace';

export function clapForComment(comment: CommentDetailEntity, { post, guard }: CommentPlace): void {
  const { commentId, isClapped } = comment;
  const clap = async () => {
    await run(clapOnComment, { postId: post.postId, commentId, clap: !isClapped });
    commentUpdates.change(commentId, clapped(!isClapped));
  };
  void guard(clap);
}

export async function askToDelete(
  { commentId, message: body }: CommentDetailEntity,
  { post, guard }: CommentPlace,
): Promise<void> {
  if (!(await confirmDeletion('delete_comment', 'delete_comment_confirmation'))) return;
  const { postId, commentCount, commentsCount } = post;
  const done = ({ message }: Done) => {
    postUpdates.change(postId, {
      commentCount: Math.max(0, commentCount - 1),
      commentsCount: Math.max(0, commentsCount - 1),
    });
    appNavigator().showToast(message);
  };
  const given = { postId, commentId, words: firstWordsOf(body) };
  await guard(() => carryOut(commentDeletion, given, { done }), { showLoading: true });
}
