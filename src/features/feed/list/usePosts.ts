/*
 * Connects the two sources of posts, a group or the company, to the shared paged query. The source
 * picks the operation that loads a page, and it also decides which changes announced by
 * postUpdates concern the list.
 */
import type { PageRequest } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import type { PaginationHelper } from '#/core/paging/paginationHelper';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { getFeeds, getRelevantFeeds } from '#/models/feed/operations';
import { postUpdates } from '#/models/feed/postUpdates';
import { type ListedPost, toPostOutline } from './postOutline';

type PostSource = { readonly groupId: string } | { readonly isRecommended: boolean };

export type PostList = PaginationHelper<ListedPost, PostSource>;

/**
 * useFeed calls this once for each tab and passes false for the hidden one, which then waits with
 * loading.
 */
export function usePosts(source: PostSource, isReady: boolean): PostList {
  return usePagedQuery(loadPosts, source, {
    updatedBy: postUpdates,
    isAffectedBy: belongsToSource,
    toOutline: toPostOutline,
    isReady,
  });
}

function loadPosts({
  input,
  ...position
}: PageRequest<PostSource>): Promise<readonly ListedPost[]> {
  // Tests for the key, not its value, so a company source must leave groupId out altogether.
  return 'groupId' in input
    ? run(getFeeds, { ...position, input: input.groupId })
    : run(getRelevantFeeds, { ...position, input });
}

/**
 * The company's list is affected by every group, but the list of 'g1' not by a change in 'g2'.
 */
const belongsToSource = (groupId: string, source: PostSource) =>
  !('groupId' in source) || source.groupId === groupId;
