import type { PageRequest } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import type { PaginationHelper } from '#/core/paging/paginationHelper';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { getFeeds, getRelevantFeeds } from '#/models/feed/operations';
import { postUpdates } from '#/models/feed/postUpdates';
import { type ListedPost, outlineOf } from './postOutline';

/** Whose posts a list shows: those of one group, or of the company. */
type Source = { readonly groupId: string } | { readonly isRecommended: boolean };

export type PostList = PaginationHelper<ListedPost, Source>;

export function usePosts(source: Source, isReady: boolean): PostList {
  return usePagedQuery(loadPosts, source, { follows: postUpdates, shows, outlineOf, isReady });
}

function loadPosts({ input, ...position }: PageRequest<Source>): Promise<readonly ListedPost[]> {
  return 'groupId' in input
    ? run(getFeeds, { ...position, input: input.groupId })
    : run(getRelevantFeeds, { ...position, input });
}

const shows = (groupId: string, source: Source) =>
  !('groupId' in source) || source.groupId === groupId;
