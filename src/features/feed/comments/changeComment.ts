import { run } from '#/core/operations/run';
import { editComment } from '#/models/comments/operations';
import type { Draft } from '#/shared/compose/draft';
import type { CommentPlace } from './commentPlace';
import { lookUpComment } from './lookUpComment';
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
  // Not awaited: the comment is changed, even if it can't be loaded again.
  void guard(() => lookUpComment(commentId, place));
}
