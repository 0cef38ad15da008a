import { run } from '#/core/operations/run';
import { plainText } from '#/core/rich-text/plainText';
import { useChange } from '#/core/state/useChange';
import { useGuard } from '#/core/state/useGuard';
import { commentUpdates } from '#/models/comments/commentUpdates';
import { createComment, fetchComments, type NewComment } from '#/models/comments/operations';
import { fetchFeedPost } from '#/models/feed/operations';
import { sayAloud } from '#/navigation/sayAloud';
import type { Writing } from '#/shared/compose/useDraft';
import type { CommentPlace } from './commentPlace';
import { writtenComment } from './writtenComment';

/**
 * Sends what has been written below a post. Should the answer get lost, a look at the comments tells
 * whether it has arrived, so that it never stands there twice.
 */
export function useSendComment(
  { postId, groupId, comments }: Pick<CommentPlace, 'comments' | 'groupId'> & { postId: string },
  { draft, complete, place }: Pick<Writing, 'draft' | 'complete' | 'place'>,
  onSent: () => void,
): [start: () => Promise<void>, isSending: boolean] {
  const guard = useGuard();
  /**
   * The comment stays in the field until it shows below the post, so that it isn't taken for lost and
   * written again.
   */
  const showSent = async () => {
    await comments.arrival();
    sayAloud('sent');
    onSent();
  };
  const [start, isSending] = useChange(
    {
      // Until they have loaded, an older comment in the same words would pass for the new one.
      lookBefore: async () => {
        const { items, status } = comments.list.value;
        const areKnown = items.length > 0 || status === 'noItemsFound';
        return areKnown ? new Set(items.map(({ commentId }) => commentId)) : undefined;
      },
      send: (comment: NewComment): Promise<unknown> => run(createComment, comment),
      lookAfter: async ({ body }, before) => {
        if (!before) return undefined;
        const words = plainText(JSON.stringify(body));
        const newest = await run(fetchComments, { input: postId, offset: 0, page: 0 });
        const found = newest.find(
          ({ commentId, isCreator, message }) =>
            isCreator && !before.has(commentId) && plainText(message) === words,
        );
        if (found) commentUpdates.reload(postId);
        return found;
      },
      done: async () => {
        await showSent();
        // Not awaited: if it failed, "Try Again" would write the comment a second time.
        void guard(() => run(fetchFeedPost, postId));
      },
    },
    { draft: place },
  );
  const written = async () => ({
    ...writtenComment(await complete(), { postId, groupId }),
    greetings: draft.files.gifs,
  });
  return [() => start(written()), isSending];
}
