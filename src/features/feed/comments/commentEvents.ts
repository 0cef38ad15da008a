import { nested, text, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { MentionText } from '#/core/rich-text/mentionText';
import { GetThumbnailModel } from '#/models/media/records';
import { AttachmentsState } from '#/shared/compose/files/attachmentsBloc';

/** What one can do with the comments below the open post. */

export class FeedCreateComment extends record('FeedCreateComment', {
  message: nested(MentionText),
  files: nested(AttachmentsState),
  /** What is behind the first address in the text. */
  link: nested(GetThumbnailModel),
}) {}

export class FeedPostEditComment extends record('FeedPostEditComment', {
  commentId: text(),
  message: nested(MentionText),
  files: nested(AttachmentsState),
}) {}

/** Claps for a comment, or takes the clap back. */
export class FeedPostCommentClap extends record('FeedPostCommentClap', {
  commentId: text(),
  value: truth(),
}) {}

export class FeedGetDeletePostComment extends record('FeedGetDeletePostComment', {
  commentId: text(),
}) {}

export type CommentEvent =
  FeedCreateComment | FeedPostEditComment | FeedPostCommentClap | FeedGetDeletePostComment;

/** Announced when the user asks for the place where comments are written. */
export class CommentWanted extends record('CommentWanted', {}) {}
/** Announced once the service has taken a new comment. */
export class CommentCreated extends record('CommentCreated', {}) {}
/** Announced once it has taken the new text of one. */
export class CommentEdited extends record('CommentEdited', {}) {}
