import { useMay } from '#/models/access/may';
import type { PostDetailsEntity } from '#/models/feed/records';
import type { GroupDetailsEntity } from '#/models/groups/records';
import { occasions } from '#/shared/posts/cards/celebrations/occasions';

/** Colleagues who celebrate get their wishes on a board of their own, where the company has one. */
export function useMayComment(
  post: PostDetailsEntity | undefined,
  group: GroupDetailsEntity | undefined,
): boolean {
  const hasWishboards = useMay('wishboards');
  if (!post || !group?.canComment) return false;
  return !(hasWishboards && occasions.has(post.postType.toLowerCase()));
}
