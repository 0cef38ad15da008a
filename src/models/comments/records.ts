import { integer, list, nested, text, truth } from '#/core/records/fields';
import { leftOut, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { Attachment, ThumbnailInfo } from '#/models/feed/records';
import {
  ClapCountUserData,
  ClapOnComment,
  ClapOnPost,
  CommentDetail,
  CommentPost,
  FeedEditComment,
} from './replies';

class CommentsByCommentInfoEntity extends record('CommentsByCommentInfoEntity', {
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

class CommentResponseEntity extends record('CommentResponseEntity', {
  success: integer().optional(),
  message: text().optional(),
  profanity: text(),
}) {}

class UpdateCommentEntity extends record('UpdateCommentEntity', {
  success: integer(),
  message: text(),
  profanity: text(),
}) {}

/** A colleague who clapped for a post or a comment. */
class ClapCountListEntity extends record('ClapCountListEntity', {
  employeeUserId: text(),
  employeeFullName: text(),
  employeeEmail: text(),
  employeeStatus: text(),
  profileImageDp: text(),
  loggedUser: truth(),
}) {}

class ClapOnPostEntity extends record('ClapOnPostEntity', {
  success: integer(),
  message: text(),
  isClapped: truth(),
}) {}

class ClapOnPostCommentEntity extends record('ClapOnPostCommentEntity', {
  success: integer(),
  message: text(),
  isClapped: text(),
}) {}

export const toCommentDetailEntity = mapper(
  CommentDetail,
  CommentDetailEntity,
  { commentType: leftOut },
  { needsReply: true },
);

export const toCommentResponseEntity = mapper(
  CommentPost,
  CommentResponseEntity,
  {},
  { needsReply: true },
);

export const toUpdateCommentEntity = mapper(FeedEditComment, UpdateCommentEntity);

export const toClapCountListEntity = mapper(ClapCountUserData, ClapCountListEntity);

export const toClapOnPostEntity = mapper(ClapOnPost, ClapOnPostEntity, {
  isClapped: (reply) => reply.isClapped === 'true',
});

export const toClapOnPostCommentEntity = mapper(ClapOnComment, ClapOnPostCommentEntity);
