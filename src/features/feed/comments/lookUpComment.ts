import { certain } from '#/core/operations/certain';
import { run } from '#/core/operations/run';
import { commentUpdates } from '#/models/comments/commentUpdates';
import { fetchComments } from '#/models/comments/operations';
import type { CommentDetailEntity } from '#/models/comments/records';
import type { CommentPlace } from './commentPlace';

/**
 * Loads a comment again and replaces it in its place, so that a long list doesn't jump. Returns whether it
 * is still there.
 */
export async function lookUpComment(
  commentId: string,
  { post, comments }: Pick<CommentPlace, 'post' | 'comments'>,
): Promise<boolean> {
  const isIt = (comment: CommentDetailEntity) => comment.commentId === commentId;
  const offset = Math.max(0, comments.items.findIndex(isIt));
  const page = { input: post.postId, offset, page: 0 };
  const found = (await run(certain(fetchComments), page)).find(isIt);
  if (found) commentUpdates.change(commentId, found);
  else await comments.refetch();
  return comments.items.some(isIt);
}
