import { run } from '#/core/operations/run';
import { editSubmission } from '#/core/outbox/recordEdits';
import { submission } from '#/core/outbox/submission';
import { text } from '#/messages/text';
import { createPost, editPost } from '#/models/feed/operations';
import { postUpdates } from '#/models/feed/postUpdates';
import {
  fromStoredMessage,
  type MessageContent,
  toRequestVariables,
} from '#/shared/compose/messageContent';
import { messageEditing, messageExcerpt, messageKey } from '#/shared/compose/messageIdentity';
import { loadPost } from '#/shared/posts/loadPost';
import { findOwnPost } from './ownPosts';

/** `@` mentions colleagues, `#` core values. */
const MENTION_CHARACTERS = '@#';

const postName = (message: MessageContent) => text('your_post', messageExcerpt(message));

/** Publishes a new post. To verify it, the user's posts are compared with those that existed before. */
export const newPost = submission({
  kind: 'post',
  dedupeKey: (post: MessageContent) => `${post.groupId} ${messageKey(post)}`,
  name: postName,
  async send(post, _: readonly string[] | undefined) {
    const { groupId } = post;
    const { message } = await run(createPost, {
      ...toRequestVariables(post, MENTION_CHARACTERS),
      groupId,
    });
    return { message };
  },
  async verify(post, otherIds) {
    if (!otherIds || !(await findOwnPost(post, otherIds))) return undefined;
    postUpdates.reload(post.groupId);
    return { message: text('post_created') };
  },
});

export const postEdit = editSubmission<MessageContent>({
  kind: 'post',
  name: postName,
  fetch: async (postId) => fromStoredMessage(await loadPost(postId)),
  async save(postId, editedPost, currentPost) {
    const post = toRequestVariables(editedPost, MENTION_CHARACTERS, currentPost);
    // Uploaded files replace a video from another website.
    const isVideoReplaced =
      editedPost.link.type?.toLowerCase() === 'video' &&
      post.keptAttachments.length < editedPost.files.length;
    const thumbnail = isVideoReplaced ? {} : post.thumbnail;
    const { groupId } = editedPost;
    const { message } = await run(editPost, { ...post, thumbnail, postId, groupId });
    // Only the backend knows the URLs of new files. The next edit must start from them.
    if (post.authUploads.length > 0) await loadPost(postId).catch(() => {});
    return message;
  },
  message: () => text('changes_saved'),
  ...messageEditing,
});
