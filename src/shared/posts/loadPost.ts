import { RejectedException } from '#/core/failures/rejectedException';
import { run } from '#/core/operations/run';
import { fetchFeedPost } from '#/models/feed/operations';
import type { PostDetailsEntity } from '#/models/feed/records';

/** For those who need the post: whoever gets none is told why. */
export async function loadPost(postId: string): Promise<PostDetailsEntity> {
  const { postDetailsList, message } = await run(fetchFeedPost, postId);
  const [post] = postDetailsList;
  if (!post) throw new RejectedException(message);
  return post;
}
