import { run } from '#/core/operations/run';
import type { PostDetailsEntity } from '#/models/feed/records';
import { getUserCreatedPosts } from '#/models/profile/operations';
import { isMadeOf } from '#/shared/compose/alike';
import type { Written } from '#/shared/compose/written';

/** The user's own posts, the latest first. */
export const fetchOwnPosts = () => run(getUserCreatedPosts, { input: '', offset: 0, page: 0 });

/** The one that says this, unless it is one of the `others`. */
export async function findOwnPost(
  post: Written,
  others: readonly string[] = [],
): Promise<PostDetailsEntity | undefined> {
  const isIt = (own: PostDetailsEntity) => own.groupId === post.groupId && isMadeOf(post, own);
  return (await fetchOwnPosts()).find((own) => !others.includes(own.postId) && isIt(own));
}
