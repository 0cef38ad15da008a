/*
 * Describes the replies of the backend to the comment and clap requests. The string given to a
 * field is its key in the reply, so `comment_id` is read into `commentId`. Each class built with
 * `reply` wraps a single nested record with the actual result, which the operations unwrap before
 * they pass it to a mapper.
 */
import { Outcome } from '#/core/operations/mutationOutcome';
import { reply } from '#/core/operations/reply';
import { anyValue, boolean, integer, list, nested, shortText, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { AttachmentNetwork, Thumbnail } from '#/models/feed/replies';

export class CommentsByCommentInfo extends record('CommentsByCommentInfo', {
  avatar: string('avatar'),
  name: shortText('name'),
  userId: string('user_id'),
  email: string('email'),
}) {}

/**
 * The plain likes and the "react" likes are separate pairs of flag and count, so neither may stand
 * in for the other. The entries of `tags` have no declared shape.
 */
export class CommentDetail extends record('CommentDetail', {
  commentId: string('comment_id'),
  commentType: string('comment_type'),
  attachments: list(AttachmentNetwork, 'attachments'),
  thumbnail: nested(Thumbnail, 'thumbnail'),
  message: string('message'),
  isReported: boolean('is_reported'),
  commentsBy: nested(CommentsByCommentInfo, 'comments_by'),
  tags: list(anyValue(), 'tags'),
  createdAt: string('created_at'),
  updatedAt: string('updated_at'),
  isCreator: boolean('is_creator'),
  isLiked: boolean('is_liked'),
  isClapped: boolean('is_clapped'),
  likeCount: integer('like_count'),
  clapCount: integer('clap_count'),
  isReactLiked: boolean('is_react_liked'),
  reactLikeCount: integer('react_like_count'),
}) {}

/**
 * `totalComments` is independent of the length of `commentDetails`, since the comments arrive in
 * pages. With 10 entries and a total of 25, `fetchComments` sets the count of the post to 25.
 */
export class Comments extends record('Comments', {
  success: integer('success'),
  totalComments: integer('total_comments'),
  commentDetails: list(CommentDetail, 'comment_details'),
}) {}

export class CommentListData extends reply('CommentListData', 'DataCommentList', {
  comments: nested(Comments, 'comments'),
}) {}

/**
 * Shared by the replies to creating and editing a comment. A field added here also reaches
 * `UpdateCommentEntity`, which derives its fields, but not `CommentResponseEntity`, which lists
 * its own.
 */
const outcome = {
  success: integer('success'),
  message: string('message'),
  profanity: string('profanity'),
};

export class CommentPost extends record('CommentPost', outcome) {}

export class CommentResponseData extends reply('CommentResponseData', 'DataCommentResponse', {
  commentPost: nested(CommentPost, 'commentPost'),
}) {}

export class FeedEditComment extends record('FeedEditComment', outcome) {}

export class UpdateCommentData extends reply('UpdateCommentData', 'DataUpdateComment', {
  feedEditComment: nested(FeedEditComment, 'feedEditComment'),
}) {}

/**
 * Uses the general `Outcome` instead of the local `outcome` fields. `deleteComment` declares no
 * `result`, so no entity belongs to this reply.
 */
export class DeleteCommentResponseData extends reply(
  'DeleteCommentResponseData',
  'DataDeleteComment',
  {
    deleteComment: nested(Outcome, 'deleteComment'),
  },
) {}

/**
 * Shared by the list of clapping people and by the reply to a clap on a post. Through
 * `requiredFields`, a change here also alters the entity of the list.
 */
const clapper = {
  employeeUserId: string('employee_user_id'),
  employeeFullName: shortText('employee_full_name'),
  employeeEmail: string('employee_email'),
  employeeStatus: string('employee_status'),
  profileImageDp: string('profile_image_dp'),
  loggedUser: boolean('logged_user'),
};

export class ClapCountUserData extends record('ClapCountUserData', clapper) {}

/**
 * The people are one level further down than the name suggests: `getClapUsers` reads
 * `data.clapCountUser.data` and ignores the other fields.
 */
export class ClapCountUser extends record('ClapCountUser', {
  success: integer('success'),
  message: string('message'),
  userId: integer('user_id'),
  dataLength: integer('data_length'),
  data: list(ClapCountUserData, 'data'),
}) {}

export class ClapCountListData extends reply('ClapCountListData', 'DataClapCount', {
  clapCountUser: nested(ClapCountUser, 'clapCountUser'),
}) {}

export class ClapOnPostDataClass extends record('ClapOnPostDataClass', clapper) {}

/** The field "is_clapped" is a string here, but a boolean in posts. */
export class ClapOnPost extends record('ClapOnPost', {
  success: integer('success'),
  message: string('message'),
  isClapped: string('is_clapped'),
  data: nested(ClapOnPostDataClass, 'data'),
}) {}

/**
 * The key is in snake case here, while other replies, such as `commentPost`, use camel case. The
 * strings must match the backend, so do not unify them.
 */
export class ClapOnPostData extends reply('ClapOnPostData', 'ClapOnPostDataData', {
  clapOnPost: nested(ClapOnPost, 'clap_on_post'),
}) {}

export class ClapOnComment extends record('ClapOnComment', {
  success: integer('success'),
  message: string('message'),
  isClapped: string('is_clapped'),
}) {}

export class ClapOnCommentData extends reply('ClapOnCommentData', 'ClapOnCommentDataData', {
  clapOnComment: nested(ClapOnComment, 'clap_on_comment'),
}) {}
