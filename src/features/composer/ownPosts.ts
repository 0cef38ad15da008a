/*
 * Loads the posts that the user has created and looks among them for one with given content. This
 * shows whether a post was published although its response got lost.
 */
import { run } from '#/core/operations/run';
import type { PostDetailsEntity } from '#/models/feed/records';
import { getUserCreatedPosts } from '#/models/profile/operations';
import type { MessageContent } from '#/shared/compose/messageContent';
import { hasSameContent } from '#/shared/compose/messageIdentity';

export const fetchOwnPosts = () => run(getUserCreatedPosts, { input: '', offset: 0, page: 0 });

/** Finds the user's post with this content. Ignores posts with an id in `otherIds`. */
export async function findOwnPost(
  post: MessageContent,
  otherIds: readonly string[] = [],
): Promise<PostDetailsEntity | undefined> {
  const isMatch = (ownPost: PostDetailsEntity) =>
    ownPost.groupId === post.groupId && hasSameContent(post, ownPost);
  // The list is requested again for each search, since one from before publishing can't contain
  // the new post.
  return (await fetchOwnPosts()).find(
    (ownPost) => !otherIds.includes(ownPost.postId) && isMatch(ownPost),
  );
}
