import { text } from '#/messages/text';
import type { CommentDetailEntity } from '#/models/comments/records';
import { openSheet } from '#/navigation/openSheet';
import { CommentEditSheet } from './CommentEditSheet';
import type { CommentPlace } from './commentPlace';

/** Lets the author change a comment, in a sheet above it. */
export const openCommentEditor = (comment: CommentDetailEntity, place: CommentPlace) =>
  openSheet((close) => <CommentEditSheet comment={comment} place={place} onClose={close} />, {
    name: text('edit'),
  });
