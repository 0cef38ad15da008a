import { useQuery } from '#/core/state/useQuery';
import { useHasPermission } from '#/models/access/permissions';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { fetchGroupRights } from '#/models/groups/operations';
import type { PageProps } from '#/navigation/pages/pageTable';
import { occasions } from '#/shared/posts/cards/celebrations/occasions';
import { useComments } from '../comments/useComments';
import { usePostQuery } from './usePostQuery';

type PostRoute = Pick<PageProps<'feedDetail'>, 'item' | 'postId' | 'groupId' | 'close'>;

/** The state of a post's page. Only the group has to wait for the post. */
export function usePostPageState(page: PostRoute) {
  const { postId, groupId: linkedGroupId } = page;
  const post = usePostQuery(page);
  const comments = useComments(postId);
  // Links to posts contain the main group of the company, even if the post belongs to another group.
  const groupId = post.value?.groupId.trim() || linkedGroupId;
  const isReady = post.value !== undefined;
  const group = useQuery(fetchGroupRights, groupId, { updatedBy: groupUpdates, isReady });
  // If the company has wishboards, people congratulate there instead of in comments.
  const hasWishboard =
    useHasPermission('wishboards') && occasions.has(post.value?.postType.toLowerCase() ?? '');
  const mayComment = isReady && group.value?.canComment === true && !hasWishboard;
  return { post, comments, groupId, group, mayComment };
}
