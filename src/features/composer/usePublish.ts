import { run } from '#/core/operations/run';
import { plainText } from '#/core/rich-text/plainText';
import { useQuery } from '#/core/state/useQuery';
import { useWork } from '#/core/state/useWork';
import { text } from '#/messages/text';
import { createPost } from '#/models/feed/operations';
import { postUpdates } from '#/models/feed/postUpdates';
import { getUserCreatedPosts } from '#/models/profile/operations';
import type { Writing } from '#/shared/compose/useDraft';
import { newPost } from './writtenPost';

const ownPosts = () => run(getUserCreatedPosts, { input: undefined, offset: 0, page: 0 });

/**
 * Publishes a new post. Should the answer get lost, a look at the user's own posts tells whether it has
 * arrived, so that nobody reads it twice.
 */
export function usePublish(
  { draft, complete }: Pick<Writing, 'draft' | 'complete'>,
  groupId: string,
  onPublished: (message: string) => void,
): [publish: () => Promise<void>, isPublishing: boolean] {
  const earlier = useQuery(ownPosts, undefined);

  const publish = async () => {
    const { message } = await run(createPost, newPost(await complete(), groupId));
    onPublished(message);
  };
  const findOut = async () => {
    const known = new Set(earlier.value?.map(({ postId }) => postId));
    const words = plainText(JSON.stringify(newPost(draft, groupId).body));
    const hasArrived = (await ownPosts()).some(
      (post) =>
        !known.has(post.postId) && post.groupId === groupId && plainText(post.message) === words,
    );
    if (!hasArrived) return false;
    postUpdates.reload(groupId);
    onPublished(text('post_created'));
    return true;
  };
  return useWork(publish, { findOut });
}
