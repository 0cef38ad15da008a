import { ArrivedEarlier } from '#/core/failures/arrivedEarlier';
import { run } from '#/core/operations/run';
import { plainText } from '#/core/rich-text/plainText';
import { useChange } from '#/core/state/useChange';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { createPost } from '#/models/feed/operations';
import { postUpdates } from '#/models/feed/postUpdates';
import type { PostDetailsEntity } from '#/models/feed/records';
import { getUserCreatedPosts } from '#/models/profile/operations';
import type { Writing } from '#/shared/compose/useDraft';
import { goOnEditing } from './goOnEditing';
import { newPost } from './writtenPost';

type Post = ReturnType<typeof newPost>;

interface Published {
  readonly message: string;
  /** As the feed has it, where it had to be looked for. */
  readonly found?: PostDetailsEntity;
}

const ownPosts = () => run(getUserCreatedPosts, { input: '', offset: 0, page: 0 });

/**
 * Publishes a new post. Should the answer get lost, a look at the user's own posts tells whether it has
 * arrived, so that it isn't published twice. Changes made to the draft since then are saved as an edit of
 * that post.
 */
export function usePublish(
  { draft, complete, place }: Pick<Writing, 'draft' | 'complete' | 'place'>,
  groupId: string,
  onPublished: (message: string) => void,
): [publish: () => Promise<void>, isPublishing: boolean] {
  const earlier = useQuery(ownPosts, undefined);

  const [send, isPublishing] = useChange(
    {
      // Without them nothing can be proved later, but a post need not wait for that.
      lookBefore: async () => earlier.value ?? (await ownPosts().catch(() => undefined)),
      send: (post: Post): Promise<Published> => run(createPost, post),
      lookAfter: async (post, before) => {
        const known = new Set(before?.map(({ postId }) => postId));
        const isIt = (own: PostDetailsEntity) => !known.has(own.postId) && isSamePost(own, post);
        const found = before && (await ownPosts()).find(isIt);
        if (!found) return undefined;
        postUpdates.reload(groupId);
        return { message: text('post_created'), found };
      },
      done: ({ message }) => onPublished(message),
      doneEarlier: ({ found }, now, sent) => {
        if (!found || found.groupId !== now.groupId) throw new ArrivedEarlier();
        onPublished(text('arrived_earlier'));
        goOnEditing(found, draft, sent.authUploads);
      },
    },
    { draft: place },
  );
  const publish = () => send(complete().then((whole) => newPost(whole, groupId)));
  return [publish, isPublishing];
}

const isSamePost = (own: PostDetailsEntity, sent: Post) =>
  own.groupId === sent.groupId &&
  own.attachments.length === sent.authUploads.length + sent.attachments.length &&
  plainText(own.message) === plainText(JSON.stringify(sent.body));
