/*
 * Converts the replies about comments and claps into the entities that the operations return. An
 * entity usually takes its fields from the reply record through `requiredFields`, and a mapper
 * pairs the two classes and names the fields that need special treatment.
 */
import { boolean, integer, list, nested, string } from '#/core/records/fields';
import { keepDefault, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { requiredFields } from '#/core/records/requiredFields';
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
  requiredFields(CommentsByCommentInfo),
) {}

/**
 * The three nested fields must follow the spread, because later keys win: they replace the reply
 * types with entity types. `tags` is left out, so tags of a loaded comment do not reach its
 * readers.
 */
export class CommentDetailEntity extends record('CommentDetailEntity', {
  ...requiredFields(CommentDetail, { without: ['tags'] }),
  attachments: list(Attachment),
  thumbnail: nested(ThumbnailInfo),
  commentsBy: nested(CommentsByCommentInfoEntity),
}) {}

class CommentResponseEntity extends record('CommentResponseEntity', {
  success: integer().optional(),
  message: string().optional(),
  profanity: string(),
}) {}

class UpdateCommentEntity extends record('UpdateCommentEntity', requiredFields(FeedEditComment)) {}

/** A colleague who has clapped for a post or comment. */
class ClapCountListEntity extends record(
  'ClapCountListEntity',
  requiredFields(ClapCountUserData),
) {}

/**
 * Listed by hand because `isClapped` changes its type and the `data` of the reply is not taken
 * over.
 */
class ClapOnPostEntity extends record('ClapOnPostEntity', {
  success: integer(),
  message: string(),
  isClapped: boolean(),
}) {}

/**
 * `isClapped` is not converted here as it is for posts. Text such as "false" is truthy, so compare
 * it with a string.
 */
class ClapOnPostCommentEntity extends record(
  'ClapOnPostCommentEntity',
  requiredFields(ClapOnComment),
) {}

export const toCommentDetailEntity = mapper(
  CommentDetail,
  CommentDetailEntity,
  { commentType: keepDefault },
  { isReplyRequired: true },
);

export const toCommentResponseEntity = mapper(
  CommentPost,
  CommentResponseEntity,
  {},
  { isReplyRequired: true },
);

export const toUpdateCommentEntity = mapper(FeedEditComment, UpdateCommentEntity);

export const toClapCountListEntity = mapper(ClapCountUserData, ClapCountListEntity);

export const toClapOnPostEntity = mapper(ClapOnPost, ClapOnPostEntity, {
  // Only the exact text "true" counts: "false", "True" and a missing value all give `false`.
  isClapped: (reply) => reply.isClapped === 'true',
});

export const toClapOnPostCommentEntity = mapper(ClapOnComment, ClapOnPostCommentEntity);
