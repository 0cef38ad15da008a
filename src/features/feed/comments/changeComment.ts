/*
 * Saves the new content of a comment and then has the comment looked up again, without letting a
 * failure of the second step spoil the first.
 */
import { run } from '#/core/operations/run';
import { editedBody } from '#/core/rich-text/editedBody';
import { editComment } from '#/models/comments/operations';
import type { CommentDetailEntity } from '#/models/comments/records';
import type { Draft } from '#/shared/compose/draft';
import type { CommentPlace } from './commentPlace';
import { lookUpComment } from './lookUpComment';
import { writtenComment } from './writtenComment';

export async function changeComment(
  { commentId, message }: CommentDetailEntity,
  draft: Draft,
  place: CommentPlace,
): Promise<void> {
  const { post, groupId, guard } = place;
  const { files } = draft;
  const written = writtenComment(draft, { postId: post.postId, groupId });
  // The order matters: `body` follows the spread, so the result of `editedBody` replaces the
  // written one, which remains the fallback for null or undefined.
  await run(editComment, {
    ...written,
    body: editedBody(message, draft.message, groupId) ?? written.body,
    commentId,
    keptAttachments: files.keptAttachments,
    attachments: files.gifs,
  });
  // Not awaited: the comment is changed, even if it can't be loaded again.
  void guard(() => lookUpComment(commentId, place));
}
