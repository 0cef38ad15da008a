import { Outcome } from '#/core/operations/outcome';
import { reply } from '#/core/operations/reply';
import { anything, integer, list, nested, text, truth, words } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { AttachmentNetwork, Thumbnail } from '#/models/feed/replies';

export class CommentsByCommentInfo extends record('CommentsByCommentInfo', {
  avatar: text('avatar'),
  name: words('name'),
  userId: text('user_id'),
  email: text('email'),
}) {}

export class CommentDetail extends record('CommentDetail', {
  commentId: text('comment_id'),
  commentType: text('comment_type'),
  attachments: list(AttachmentNetwork, 'attachments'),
  thumbnail: nested(Thumbnail, 'thumbnail'),
  message: text('message'),
  isReported: truth('is_reported'),
  commentsBy: nested(CommentsByCommentInfo, 'comments_by'),
  tags: list(anything(), 'tags'),
  createdAt: text('created_at'),
  updatedAt: text('updated_at'),
  isCreator: truth('is_creator'),
  isLiked: truth('is_liked'),
  isClapped: truth('is_clapped'),
  likeCount: integer('like_count'),
  clapCount: integer('clap_count'),
  isReactLiked: truth('is_react_liked'),
  reactLikeCount: integer('react_like_count'),
}) {}

export class Comments extends record('Comments', {
  success: integer('success'),
  totalComments: integer('total_comments'),
  commentDetails: list(CommentDetail, 'comment_details'),
}) {}

export class CommentListData extends reply('CommentListData', 'DataCommentList', {
  comments: nested(Comments, 'comments'),
}) {}

const outcome = {
  success: integer('success'),
  message: text('message'),
  profanity: text('profanity'),
};

export class CommentPost extends record('CommentPost', outcome) {}

export class CommentResponseData extends reply('CommentResponseData', 'DataCommentResponse', {
  commentPost: nested(CommentPost, 'commentPost'),
}) {}

export class FeedEditComment extends record('FeedEditComment', outcome) {}

export class UpdateCommentData extends reply('UpdateCommentData', 'DataUpdateComment', {
  feedEditComment: nested(FeedEditComment, 'feedEditComment'),
}) {}

export class DeleteCommentResponseData extends reply(
  'DeleteCommentResponseData',
  'DataDeleteComment',
  {
    deleteComment: nested(Outcome, 'deleteComment'),
  },
) {}

const clapper = {
  employeeUserId: text('employee_user_id'),
  employeeFullName: words('employee_full_name'),
  employeeEmail: text('employee_email'),
  employeeStatus: text('employee_status'),
  profileImageDp: text('profile_image_dp'),
  loggedUser: truth('logged_user'),
};

/** One person who clapped. */
export class ClapCountUserData extends record('ClapCountUserData', clapper) {}

export class ClapCountUser extends record('ClapCountUser', {
  success: integer('success'),
  message: text('message'),
  userId: integer('user_id'),
  dataLength: integer('data_length'),
  data: list(ClapCountUserData, 'data'),
}) {}

export class ClapCountListData extends reply('ClapCountListData', 'DataClapCount', {
  clapCountUser: nested(ClapCountUser, 'clapCountUser'),
}) {}

export class ClapOnPostDataClass extends record('ClapOnPostDataClass', clapper) {}

/** "is_clapped" is a text here and a truth value in posts. */
export class ClapOnPost extends record('ClapOnPost', {
  success: integer('success'),
  message: text('message'),
  isClapped: text('is_clapped'),
  data: nested(ClapOnPostDataClass, 'data'),
}) {}

export class ClapOnPostData extends reply('ClapOnPostData', 'ClapOnPostDataData', {
  clapOnPost: nested(ClapOnPost, 'clap_on_post'),
}) {}

export class ClapOnComment extends record('ClapOnComment', {
  success: integer('success'),
  message: text('message'),
  isClapped: text('is_clapped'),
}) {}

export class ClapOnCommentData extends reply('ClapOnCommentData', 'ClapOnCommentDataData', {
  clapOnComment: nested(ClapOnComment, 'clap_on_comment'),
}) {}
