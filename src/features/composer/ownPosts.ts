import { run } from '#/core/operations/run';
import type { PostDetailsEntity } from '#/models/feed/records';
import { getUserCreatedPosts } from '#/models/profile/operations';
import type { MessageContent } from '#/shared/compose/messageContent';
import { hasSameContent } from '#/shared/compose/messageIdentity';

/** The user's own posts, the latest first. */
export const fetchOwnPosts = () => run(getUserCreatedPosts, { input: '', offset: 0, page: 0 });

/** The one that says this, unless it is one of the `others`. */
export async function findOwnPost(
  post: MessageContent,
  others: readonly string[] = [],
): Promise<PostDetailsEntity | undefined> {
  const isMatch = (ownPost: PostDetailsEntity) =>
    ownPost.groupId === post.groupId && hasSameContent(post, ownPost);
  return (await fetchOwnPosts()).find(
    (ownPost) => !others.includes(ownPost.postId) && isMatch(ownPost),
  );
}
