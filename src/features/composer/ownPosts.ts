import { run } from '#/core/operations/run';
import type { PostDetailsEntity } from '#/models/feed/records';
import { getUserCreatedPosts } from '#/models/profile/operations';
import type { MessageContent } from '#/shared/compose/messageContent';
import { hasSameContent } from '#/shared/compose/messageIdentity';

export const fetchOwnPosts = () => run(getUserCreatedPosts, { input: '', offset: 0, page: 0 });

/** Finds the user's post with this content. Ignores posts with an id in `others`. */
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
