import { requireContent } from '#/core/operations/requireContent';
import { run } from '#/core/operations/run';
import { commentUpdates } from '#/models/comments/commentUpdates';
import { fetchComments } from '#/models/comments/operations';
import type { CommentDetailEntity } from '#/models/comments/records';

/** Where comments were seen, counted from the newest. */
const lastKnownPositions = new Map<string, number>();

/** So that a comment far down is found again in one step. */
export const rememberPosition = ({ commentId }: CommentDetailEntity, index: number) =>
  void lastKnownPositions.set(commentId, index);

/** A few newer ones may have been deleted since. */
const MARGIN = 5;

interface CommentIds {
  readonly postId: string;
  readonly commentId: string;
}

type CommentResult = Promise<CommentDetailEntity | undefined>;

/** Loads a comment again, and brings it up to date wherever it shows. Gives nothing once it is gone. */
export async function findComment(ids: CommentIds): CommentResult {
  const { commentId } = ids;
  const index = Math.max(0, (lastKnownPositions.get(commentId) ?? 0) - MARGIN);
  const comment =
    (await searchFromOffset(index, ids)) ??
    (index > 0 ? await searchFromOffset(0, ids) : undefined);
  if (comment) commentUpdates.change(commentId, comment);
  else commentUpdates.remove(commentId);
  return comment;
}

async function searchFromOffset(offset: number, { postId, commentId }: CommentIds): CommentResult {
  const seen = new Set<string>();
  for (;;) {
    const index = offset + seen.size;
    const comments = await run(requireContent(fetchComments), {
      input: postId,
      offset: index,
      page: 0,
    });
    const comment = comments.find((comment) => comment.commentId === commentId);
    if (comment || comments.every((comment) => seen.has(comment.commentId))) return comment;
    for (const comment of comments) seen.add(comment.commentId);
  }
}
