import { RejectedException } from '#/core/failures/rejectedException';
import { run } from '#/core/operations/run';
import { fetchFeedPost } from '#/models/feed/operations';
import type { PostDetailsEntity } from '#/models/feed/records';

/** Loads a post. If it is missing, throws an error with the reason from the backend. */
export async function loadPost(postId: string): Promise<PostDetailsEntity> {
  const { postDetailsList, message } = await run(fetchFeedPost, postId);
  const [post] = postDetailsList;
  if (!post) throw new RejectedException(message);
  return post;
}
