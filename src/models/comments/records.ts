import { integer, list, nested, text, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { Attachment, ThumbnailInfo } from '#/models/feed/records';

export class CommentsByCommentInfoEntity extends record('CommentsByCommentInfoEntity', {
  avatar: text(),
  name: text(),
  userId: text(),
  email: text(),
}) {}

export class CommentDetailEntity extends record('CommentDetailEntity', {
  commentId: text(),
  commentType: text(),
  attachments: list(Attachment),
  thumbnail: nested(ThumbnailInfo),
  message: text(),
  isReported: truth(),
  commentsBy: nested(CommentsByCommentInfoEntity),
  createdAt: text(),
  updatedAt: text(),
  isCreator: truth(),
  isLiked: truth(),
  isClapped: truth(),
  likeCount: integer(),
  clapCount: integer(),
  isReactLiked: truth(),
  reactLikeCount: integer(),
}) {}

export class CommentResponseEntity extends record('CommentResponseEntity', {
  success: integer().optional(),
  message: text().optional(),
  profanity: text(),
}) {}

export class UpdateCommentEntity extends record('UpdateCommentEntity', {
  success: integer(),
  message: text(),
  profanity: text(),
}) {}

/** Somebody who clapped for a post. */
export class ClapCountListEntity extends record('ClapCountListEntity', {
  employeeUserId: text(),
  employeeFullName: text(),
  employeeEmail: text(),
  employeeStatus: text(),
  profileImageDp: text(),
  loggedUser: truth(),
}) {}

export class ClapOnPostEntity extends record('ClapOnPostEntity', {
  success: integer(),
  message: text(),
  isClapped: truth(),
}) {}

export class ClapOnPostCommentEntity extends record('ClapOnPostCommentEntity', {
  success: integer(),
  message: text(),
  isClapped: text(),
}) {}
