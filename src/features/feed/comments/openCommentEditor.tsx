import { text } from '#/messages/text';
import type { CommentDetailEntity } from '#/models/comments/records';
import { openSheet } from '#/navigation/openSheet';
import { CommentEditSheet, type CommentEditSheetProps } from './CommentEditSheet';

/** Lets the author change a comment, in a sheet above it. */
export const openCommentEditor = (
  comment: CommentDetailEntity,
  place: Pick<CommentEditSheetProps, 'postId' | 'groupId'>,
) =>
  openSheet((close) => <CommentEditSheet comment={comment} {...place} onClose={close} />, {
    name: text('edit'),
  });
