import { requireContent } from '#/core/operations/requireContent';
import { run } from '#/core/operations/run';
import { commentUpdates } from '#/models/comments/commentUpdates';
import { fetchComments } from '#/models/comments/operations';
import type { CommentDetailEntity } from '#/models/comments/records';

/** The last known position of each comment, counted from the newest one. */
const lastKnownPositions = new Map<string, number>();

/** Stores the position of a comment, so that `findComment` usually needs only one request. */
export const rememberPosition = ({ commentId }: CommentDetailEntity, index: number) =>
  void lastKnownPositions.set(commentId, index);

/** The number of newer comments that may have been deleted since the position was stored. */
const POSITION_TOLERANCE = 5;

interface CommentIds {
  readonly postId: string;
  readonly commentId: string;
}

type CommentResult = Promise<CommentDetailEntity | undefined>;

/** Refetches a comment and publishes it to all views. Returns `undefined` if it was deleted. */
export async function findComment(ids: CommentIds): CommentResult {
  const { commentId } = ids;
  const index = Math.max(0, (lastKnownPositions.get(commentId) ?? 0) - POSITION_TOLERANCE);
  const comment =
    (await searchFromOffset(index, ids)) ??
    (index > 0 ? await searchFromOffset(0, ids) : undefined);
  if (comment) commentUpdates.change(commentId, comment);
  else commentUpdates.remove(commentId);
  return comment;
}

async function searchFromOffset(offset: number, { postId, commentId }: CommentIds): CommentResult {
  const seenIds = new Set<string>();
  for (;;) {
    const index = offset + seenIds.size;
    const comments = await run(requireContent(fetchComments), {
      input: postId,
      offset: index,
      page: 0,
    });
    const comment = comments.find((comment) => comment.commentId === commentId);
    if (comment || comments.every((comment) => seenIds.has(comment.commentId))) return comment;
    for (const comment of comments) seenIds.add(comment.commentId);
  }
}
