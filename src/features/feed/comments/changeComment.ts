import { run } from '#/core/operations/run';
import { commentUpdates } from '#/models/comments/commentUpdates';
import { editComment, fetchComments } from '#/models/comments/operations';
import type { CommentDetailEntity } from '#/models/comments/records';
import type { Draft } from '#/shared/compose/draft';
import type { CommentPlace } from './commentActions';
import { writtenComment } from './writtenComment';

export async function changeComment(
  commentId: string,
  draft: Draft,
  place: CommentPlace,
): Promise<void> {
  const { post, groupId, guard } = place;
  const { files } = draft;
  await run(editComment, {
    ...writtenComment(draft, { postId: post.postId, groupId }),
    commentId,
    keptAttachments: files.keptAttachments,
    attachments: files.gifs,
  });
  // By itself: the comment is changed, whether it can be shown or not.
  void guard(() => refresh(commentId, place), { showLoading: false });
}

/** Brings a comment up to date where it stands, so that nobody loses their place in a long list. */
async function refresh(commentId: string, { post, comments }: CommentPlace): Promise<void> {
  const isIt = (comment: CommentDetailEntity) => comment.commentId === commentId;
  const offset = Math.max(0, comments.items.findIndex(isIt));
  const found = (await run(fetchComments, { input: post.postId, offset, page: 0 })).find(isIt);
  if (found) commentUpdates.change(commentId, found);
  else await comments.reload();
}
