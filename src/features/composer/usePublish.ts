import { withoutQuery } from '#/core/addresses/address';
import type { Done } from '#/core/changes/change';
import { useChange } from '#/core/changes/useChange';
import { useQuery } from '#/core/state/useQuery';
import type { Content } from '#/shared/compose/content';
import type { Writing } from '#/shared/compose/useWriting';
import { type Written, writtenFrom } from '#/shared/compose/written';
import { publication } from './changes';
import { fetchOwnPosts } from './ownPosts';
import { takeToPost } from './takeToPost';

/**
 * Publishes a new post. Where it turns out that it has been published already, the changes made since then
 * are there to be saved as an edit.
 */
export function usePublish(
  { complete, draft }: Pick<Writing, 'complete' | 'draft'>,
  groupId: string,
  onPublished: (result: Done) => void,
): [publish: () => Promise<void>, isPublishing: boolean] {
  // Without them nothing can be proved later, but a post need not wait for that.
  const earlier = useQuery(fetchOwnPosts, undefined);
  const [send, isPublishing] = useChange(publication, {
    draft,
    before: () => earlier.value?.map(({ postId }) => postId),
    done: (result) => onPublished(result),
    async continueEditing(result, arrived, entered) {
      const openEditor = await takeToPost(arrived, entered);
      onPublished(result);
      openEditor();
    },
  });
  const publish = () => send(complete().then((content) => newPost(content, groupId)));
  return [publish, isPublishing];
}

export function newPost(content: Content, groupId: string): Written {
  const { link, ...post } = writtenFrom(content, groupId);
  // A post with files doesn't show the preview of its link.
  if (!content.files.isEmpty) return { ...post, link: {} };
  return { ...post, link: link.images ? { ...link, images: withoutQuery(link.images) } : link };
}
