import { run } from '#/core/operations/run';
import { fetchFeedPost } from '#/models/feed/operations';
import type { PostDetailsEntity } from '#/models/feed/records';
import type { FeedBloc } from '../feedBloc';
import { PostNotFound } from './detailsEvents';

/** Shows the post as the service has it now. */
export async function loadPost(
  bloc: FeedBloc,
  postId: string,
): Promise<PostDetailsEntity | undefined> {
  const { postDetailsList, message } = await run(fetchFeedPost, postId);
  const [postItem] = postDetailsList;
  if (postItem) bloc.emit({ postItem });
  else bloc.announce(new PostNotFound({ message }));
  return postItem;
}
