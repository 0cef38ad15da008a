import { complete } from '#/core/records/complete';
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
  CommentsByCommentInfo,
  FeedEditComment,
} from './replies';

class CommentsByCommentInfoEntity extends record(
  'CommentsByCommentInfoEntity',
  complete(CommentsByCommentInfo),
) {}

export class CommentDetailEntity extends record('CommentDetailEntity', {
  ...complete(CommentDetail, { without: ['tags'] }),
  attachments: list(Attachment),
  thumbnail: nested(ThumbnailInfo),
  commentsBy: nested(CommentsByCommentInfoEntity),
}) {}

class CommentResponseEntity extends record('CommentResponseEntity', {
  success: integer().optional(),
  message: text().optional(),
  profanity: text(),
}) {}

class UpdateCommentEntity extends record('UpdateCommentEntity', complete(FeedEditComment)) {}

/** A colleague who clapped for a post or a comment. */
class ClapCountListEntity extends record('ClapCountListEntity', complete(ClapCountUserData)) {}

class ClapOnPostEntity extends record('ClapOnPostEntity', {
  success: integer(),
  message: text(),
  isClapped: truth(),
}) {}

class ClapOnPostCommentEntity extends record('ClapOnPostCommentEntity', complete(ClapOnComment)) {}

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
