import type { Query } from '#/core/state/useQuery';
import { useQuery } from '#/core/state/useQuery';
import type { PostDetailsEntity } from '#/models/feed/records';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { fetchGroupRights } from '#/models/groups/operations';
import type { GroupDetailsEntity } from '#/models/groups/records';
import { type Comments, useComments } from '../comments/useComments';
import { useMayComment } from './useMayComment';
import { useOpenPost } from './useOpenPost';

export interface PostRoute {
  /** Absent where only the ids are known, as in a link. */
  readonly item?: PostDetailsEntity;
  readonly postId: string;
  readonly groupId: string;
  readonly close: () => void;
}

interface PostPage {
  readonly post: Query<PostDetailsEntity>;
  readonly comments: Comments;
  readonly groupId: string;
  /** What the user may do in the post's group. */
  readonly group: Query<GroupDetailsEntity>;
  readonly mayComment: boolean;
}

/** All that a post's own page shows. Only the group has to wait for the post. */
export function usePostPage(page: PostRoute): PostPage {
  const { postId, groupId: linked } = page;
  const post = useOpenPost(page);
  const comments = useComments(postId);
  // The addresses of posts name the company's main group, whichever the post belongs to.
  const groupId = post.value?.groupId.trim() || linked;
  const isReady = post.value !== undefined;
  const group = useQuery(fetchGroupRights, groupId, { follows: groupUpdates, isReady });
  return { post, comments, groupId, group, mayComment: useMayComment(post.value, group.value) };
}
