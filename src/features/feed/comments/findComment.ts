import { certain } from '#/core/operations/certain';
import { run } from '#/core/operations/run';
import { commentUpdates } from '#/models/comments/commentUpdates';
import { fetchComments } from '#/models/comments/operations';
import type { CommentDetailEntity } from '#/models/comments/records';

/** Where comments were seen, counted from the newest. */
const places = new Map<string, number>();

/** So that a comment far down is found again in one step. */
export const rememberPlace = ({ commentId }: CommentDetailEntity, place: number) =>
  void places.set(commentId, place);

interface CommentIds {
  readonly postId: string;
  readonly commentId: string;
}

/** Newer ones may have been deleted since. */
const MARGIN = 5;

/** Loads a comment again, and brings it up to date wherever it shows. Gives nothing once it is gone. */
export async function findComment({
  postId,
  commentId,
}: CommentIds): Promise<CommentDetailEntity | undefined> {
  const seen = new Set<string>();
  let offset = Math.max(0, (places.get(commentId) ?? 0) - MARGIN);
  for (;;) {
    const comments = await run(certain(fetchComments), { input: postId, offset, page: 0 });
    const found = comments.find((comment) => comment.commentId === commentId);
    if (found) {
      commentUpdates.change(commentId, found);
      return found;
    }
    if (comments.every((comment) => seen.has(comment.commentId))) break;
    for (const comment of comments) seen.add(comment.commentId);
    offset += comments.length;
  }
  commentUpdates.remove(commentId);
  return undefined;
}
