import type { SubmissionResult } from '#/core/outbox/submission';
import { useSubmission } from '#/core/outbox/useSubmission';
import { useQuery } from '#/core/state/useQuery';
import { withoutQuery } from '#/core/urls/url';
import type { Content } from '#/shared/compose/content';
import { fromEditorContent, type MessageContent } from '#/shared/compose/messageContent';
import type { MessageEditor } from '#/shared/compose/useMessageEditor';
import { fetchOwnPosts } from './ownPosts';
import { preparePostEdit } from './preparePostEdit';
import { newPost } from './submissions';

/**
 * Publishes a new post. If an earlier attempt has already published it, the changes that the user has made
 * since open in the editor of that post.
 */
export function usePublish(
  { complete, draft }: Pick<MessageEditor, 'complete' | 'draft'>,
  groupId: string,
  onPublished: (result: SubmissionResult) => void,
): [publish: () => Promise<void>, isPublishing: boolean] {
  // These posts are only needed to verify a lost response, so publishing doesn't wait for them.
  const earlierPosts = useQuery(fetchOwnPosts, undefined);
  const [send, isPublishing] = useSubmission(newPost, {
    draft,
    before: () => earlierPosts.value?.map(({ postId }) => postId),
    onSuccess: (result) => onPublished(result),
    async continueEditing(result, sentContent, newContent) {
      const openEditor = await preparePostEdit(sentContent, newContent);
      onPublished(result);
      openEditor();
    },
  });
  const publish = () => send(complete().then((content) => newPostContent(content, groupId)));
  return [publish, isPublishing];
}

export function newPostContent(content: Content, groupId: string): MessageContent {
  const { link, ...post } = fromEditorContent(content, groupId);
  // A post with files doesn't show a link preview.
  if (!content.files.isEmpty) return { ...post, link: {} };
  return { ...post, link: link.images ? { ...link, images: withoutQuery(link.images) } : link };
}
