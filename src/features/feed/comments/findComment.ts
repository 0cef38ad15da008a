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

/** A few newer ones may have been deleted since. */
const MARGIN = 5;

interface CommentIds {
  readonly postId: string;
  readonly commentId: string;
}

type Found = Promise<CommentDetailEntity | undefined>;

/** Loads a comment again, and brings it up to date wherever it shows. Gives nothing once it is gone. */
export async function findComment(ids: CommentIds): Found {
  const { commentId } = ids;
  const place = Math.max(0, (places.get(commentId) ?? 0) - MARGIN);
  const found =
    (await searchFrom(place, ids)) ?? (place > 0 ? await searchFrom(0, ids) : undefined);
  if (found) commentUpdates.change(commentId, found);
  else commentUpdates.remove(commentId);
  return found;
}

async function searchFrom(offset: number, { postId, commentId }: CommentIds): Found {
  const seen = new Set<string>();
  for (;;) {
    const place = offset + seen.size;
    const comments = await run(certain(fetchComments), { input: postId, offset: place, page: 0 });
    const found = comments.find((comment) => comment.commentId === commentId);
    if (found || comments.every((comment) => seen.has(comment.commentId))) return found;
    for (const comment of comments) seen.add(comment.commentId);
  }
}
