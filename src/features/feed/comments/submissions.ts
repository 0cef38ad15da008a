import { RejectedException } from '#/core/failures/rejectedException';
import { run } from '#/core/operations/run';
import { editSubmission } from '#/core/outbox/recordEdits';
import { submission } from '#/core/outbox/submission';
import { successMessage } from '#/messages/successMessage';
import { text } from '#/messages/text';
import { commentUpdates } from '#/models/comments/commentUpdates';
import {
  createComment,
  deleteComment,
  editComment,
  fetchComments,
} from '#/models/comments/operations';
import type { CommentDetailEntity } from '#/models/comments/records';
import {
  fromStoredMessage,
  type MessageContent,
  toRequestVariables,
} from '#/shared/compose/messageContent';
import {
  hasSameContent,
  messageEditing,
  messageExcerpt,
  messageKey,
} from '#/shared/compose/messageIdentity';
import { labelWithExcerpt } from '#/shared/posts/submissions';
import { findComment } from './findComment';

export interface NewComment extends MessageContent {
  readonly postId: string;
}

const commentName = (message: MessageContent) => text('your_comment', messageExcerpt(message));

/** Sends a new comment. To verify it, the comments are compared with those that existed before. */
export const newComment = submission({
  kind: 'comment',
  dedupeKey: (comment: NewComment) => `${comment.postId} ${messageKey(comment)}`,
  name: commentName,
  async send(comment, _: readonly string[] | undefined) {
    const { postId } = comment;
    const { message } = await run(createComment, { ...toRequestVariables(comment, '@'), postId });
    return { message: message || text('sent') };
  },
  async verify(comment, otherIds) {
    if (!otherIds || !(await findOwnComment(comment, otherIds))) return undefined;
    commentUpdates.reload(comment.postId);
    return successMessage();
  },
});

/** Finds the newest comment of the user with this content. Ignores comments with an id in `otherIds`. */
export async function findOwnComment(comment: NewComment, otherIds: readonly string[] = []) {
  const newestComments = await run(fetchComments, { input: comment.postId, offset: 0, page: 0 });
  const isMatch = (stored: CommentDetailEntity) =>
    stored.isCreator && hasSameContent(comment, stored);
  return newestComments.find((stored) => !otherIds.includes(stored.commentId) && isMatch(stored));
}

/**
 * Returns the id of a comment for `commentEdit`. It contains the post id, because the backend only lists
 * comments by post.
 */
export const createEditId = (postId: string, commentId: string) => `${postId} ${commentId}`;

function parseEditId(edit: string) {
  const [postId = '', commentId = ''] = edit.split(' ');
  return { postId, commentId };
}

export const commentEdit = editSubmission<MessageContent>({
  kind: 'comment',
  name: commentName,
  async fetch(id) {
    const comment = await findComment(parseEditId(id));
    if (!comment) throw new RejectedException(text('no_data'));
    return fromStoredMessage(comment);
  },
  async save(id, editedComment, currentComment) {
    const comment = toRequestVariables(editedComment, '@', currentComment);
    await run(editComment, { ...comment, ...parseEditId(id) });
    // The comment is saved even if the refetch fails.
    const refetch = findComment(parseEditId(id)).catch(() => {});
    // Only the backend knows the URLs of new files. The next edit must start from them.
    if (comment.authUploads.length > 0) await refetch;
  },
  message: () => text('changes_saved'),
  ...messageEditing,
});

interface CommentReference {
  readonly postId: string;
  readonly commentId: string;
  /** The beginning of the comment. */
  readonly words: string;
}

export const commentDeletion = submission({
  kind: 'deletion of a comment',
  dedupeKey: ({ commentId }: CommentReference) => commentId,
  name: ({ words }) => labelWithExcerpt(text('delete_comment'), words),
  send: async (comment) => ({ message: (await run(deleteComment, comment)).message }),
  verify: async (comment) => ((await findComment(comment)) ? undefined : successMessage()),
  isIdempotent: true,
});
