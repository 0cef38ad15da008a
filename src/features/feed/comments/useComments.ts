/*
 * Connects a post's paged comments to `commentUpdates`, so that changes published elsewhere can
 * reach a list that is already loaded.
 */
import type { PaginationHelper } from '#/core/paging/paginationHelper';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { commentUpdates } from '#/models/comments/commentUpdates';
import { fetchComments } from '#/models/comments/operations';
import type { CommentDetailEntity } from '#/models/comments/records';

export type Comments = PaginationHelper<CommentDetailEntity, string>;

/** Loads the comments of a post, newest first. */
export function useComments(postId: string): Comments {
  return usePagedQuery(fetchComments, postId, {
    updatedBy: commentUpdates,
    // Only identical ids match: an update for `a` doesn't affect `b`.
    isAffectedBy: (changedId, visibleId) => changedId === visibleId,
  });
}
