import { Outcome } from '#/core/operations/outcome';
import { reply } from '#/core/operations/reply';
import { anything, integer, list, nested, prose, text, truth, words } from '#/core/records/fields';
import { record } from '#/core/records/record';

export class LeaderboardUsersInfo extends record('LeaderboardUsersInfo', {
  employeeUserId: integer('employee_user_id'),
  profileImageDp: text('profile_image_dp'),
  employeeFirstName: words('employee_first_name'),
  employeeMiddleName: words('employee_middle_name'),
  employeeLastName: words('employee_last_name'),
  employeeEmail: text('employee_email'),
  designationName: words('designation_name'),
  departmentName: words('department_name'),
  userTrackerId: text('user_tracker_id'),
  userId: text('user_id'),
  employeeFullName: words('employee_full_name'),
  employeeStatus: text('employee_status'),
  employeeEntityId: text('employee_entity_id'),
  employeeId: text('employee_id'),
  employeeLanguagePreference: text('employee_language_preference'),
}) {}

export class LeaderboardUsers extends record('LeaderboardUsers', {
  success: integer('success'),
  status: integer('status'),
  data: list(LeaderboardUsersInfo, 'data'),
}) {}

/** The link preview inside a post or comment. */
export class Thumbnail extends record('Thumbnail', {
  title: words('title'),
  description: words('description'),
  images: text('images'),
  type: text('type'),
  url: text('url'),
}) {}

/** One file attached to a post, a comment or a core value. */
export class AttachmentNetwork extends record('AttachmentNetwork', {
  name: words('name'),
  src: text('src'),
  type: text('type'),
}) {}

const person = {
  avatar: text('avatar'),
  name: words('name'),
  userId: text('user_id'),
  designationName: words('designation_name'),
  departmentName: words('department_name'),
  email: text('email'),
};

export class Creator extends record('Creator', person) {}

export class Sender extends record('Sender', {
  ...person,
  employeeFirstName: words('employee_first_name'),
}) {}

/** One person tagged in a post or comment. */
export class Tags extends record('Tags', {
  avatar: text('avatar'),
  name: words('name'),
  userId: text('user_id'),
  designationName: words('designation_name'),
  departmentName: words('department_name'),
  employeeFullName: words('employee_full_name'),
  employeeFirstName: words('employee_first_name'),
  email: text('email'),
}) {}

export class CommentsBy extends record('CommentsBy', person) {}

/** A recent comment, shown below its post. */
export class LastComment extends record('LastComment', {
  isReported: anything('is_reported'),
  commentId: text('comment_id'),
  attachments: list(AttachmentNetwork, 'attachments'),
  thumbnail: nested(Thumbnail, 'thumbnail'),
  message: text('message'),
  commentsBy: nested(CommentsBy, 'comments_by'),
  tags: list(Tags, 'tags'),
  createdAt: text('created_at'),
  isCreator: truth('is_creator'),
  isLiked: truth('is_liked'),
  likeCount: integer('like_count'),
  isClapped: truth('is_clapped'),
  clapCount: integer('clap_count'),
}) {}

/** The group in which a post was made. */
export class GroupDetailsData_ extends record('GroupDetailsData_', {
  groupName: words('group_name'),
  groupType: text('group_type'),
  isMember: text('is_member'),
  isAdmin: truth('is_admin').or(false),
  isArchive: integer('is_archive').or(0),
  groupIcon: text('group_icon'),
  description: prose('description'),
}) {}

/** The media of an award post. */
export class AwardImage extends record('AwardImage', {
  type: text('type'),
  name: words('name'),
  awardThumbnailPath: text('award_thumbnail_path'),
  best_frame: text('best_frame'),
  url: text('url'),
}) {}

export class AdditionalFeedDataResponse extends record('AdditionalFeedDataResponse', {
  hideNominator: truth('hide_nominator').or(false),
}) {}

/** One post, of whatever kind, as the feed, a profile and the single-post page get it. */
export class PostDetail extends record('PostDetail', {
  isCitationToBeShown: integer('is_citation_to_be_shown'),
  citationMessage: prose('citation_message'),
  workAnnFeedVersion: integer('work_ann_feed_version'),
  isReported: truth('is_reported'),
  isPinned: truth('is_pinned'),
  leaderboardUsers: nested(LeaderboardUsers, 'leaderboard_users'),
  thumbnail: nested(Thumbnail, 'thumbnail'),
  postId: text('post_id'),
  groupId: text('group_id'),
  feedRender: text('feed_render'),
  isDirectAward: truth('is_direct_award'),
  awardFeedVersion: integer('award_feed_version'),
  postType: text('post_type'),
  htmlContent: text('html_content'),
  leaderboardOld: truth('leaderboard_old'),
  message: text('message'),
  profileInfo: text('profile_info'),
  attachments: list(AttachmentNetwork, 'attachments'),
  creator: nested(Creator, 'creator'),
  sender: nested(Sender, 'sender'),
  tags: list(nested(Tags).optional(), 'tags'),
  wishboards: list(anything(), 'wishboards'),
  createdAt: text('created_at'),
  updatedAt: text('updated_at'),
  isLiked: truth('is_liked'),
  likeCount: integer('like_count'),
  isClapped: truth('is_clapped'),
  clapCount: integer('clap_count'),
  isCreator: truth('is_creator'),
  commentCount: integer('comment_count'),
  commentsCount: integer('comments_count'),
  lastComment: list(LastComment, 'last_comment'),
  pollId: text('poll_id'),
  cardBgImage: text('card_bg_image'),
  awardCitationMsgVersion: integer('award_citation_msg_version'),
  groupDetailsData: nested(GroupDetailsData_, 'group_details'),
  awardImage: nested(AwardImage, 'award_image'),
  showMoreCitation: truth('show_more_citation'),
  additionalFeedData: nested(AdditionalFeedDataResponse, 'additional_feed_data'),
}) {}

/** The ordinary feed comes under "post_details", the relevant one under "data". */
export class Feeds extends record('Feeds', {
  success: integer('success'),
  message: text('message'),
  feedPref: integer('feed_pref'),
  groupId: text('group_id'),
  totalCount: integer('total_count'),
  postDetails: list(PostDetail, 'post_details'),
  newPostDetails: list(PostDetail, 'data'),
}) {}

export class FeedDetailsData extends reply('FeedDetailsData', 'DataFeed', {
  feeds: nested(Feeds, 'feeds'),
  releavantFeeds: nested(Feeds, 'fetchRelevantFeeds'),
}) {}

/** The related posts come under "data". */
export class FetchFeedPost extends record('FetchFeedPost', {
  success: integer('success'),
  message: text('message'),
  postDetails: list(PostDetail, 'post_details'),
  relevantPostDetails: list(PostDetail, 'data'),
}) {}

export class FeedDetailsResponseData extends reply('FeedDetailsResponseData', 'DataFeedDetails', {
  fetchFeedPost: nested(FetchFeedPost, 'fetchFeedPost'),
  fetchRelevantFeeds: nested(FetchFeedPost, 'fetchRelevantFeeds'),
}) {}

export class PostSuccessResponseData extends reply('PostSuccessResponseData', 'DataPostSuccess', {
  feedPost: nested(Outcome, 'feedPost'),
}) {}

export class PostUpdateResponseData extends reply('PostUpdateResponseData', 'DataPostUpdate', {
  feedEditPost: nested(Outcome, 'feedEditPost'),
}) {}

export class DeletePostResponseData extends reply('DeletePostResponseData', 'DataPostDelete', {
  deletePost: nested(Outcome, 'deletePost'),
}) {}

export class ReportAbuseResponseData extends reply('ReportAbuseResponseData', 'DataReportAbuse', {
  reportAbuse: nested(Outcome, 'reportAbuse'),
}) {}
