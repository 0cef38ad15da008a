/*
 * Describes what the backend sends back for feeds, single posts and the operations that change a
 * post. Each field of a class pairs a property with its key in the reply, so `like_count` is read
 * as `likeCount`. The classes build on each other: people, attachments and thumbnails go into
 * comments and posts, posts into the lists of `Feeds` and `FetchFeedPost`, and those into the
 * outermost classes made with `reply`. A class must stand above the ones that contain it, because
 * `nested` and `list` receive it as a value while the module loads.
 */
import { Outcome } from '#/core/operations/mutationOutcome';
import { reply } from '#/core/operations/reply';
import {
  anyValue,
  boolean,
  integer,
  list,
  longText,
  nested,
  shortText,
  string,
} from '#/core/records/fields';
import { record } from '#/core/records/record';

/**
 * `employeeUserId` is an integer, while `userId`, `employeeId` and `userTrackerId` are strings, so
 * comparing one with the other by `===` needs a conversion first.
 */
export class LeaderboardUsersInfo extends record('LeaderboardUsersInfo', {
  employeeUserId: integer('employee_user_id'),
  profileImageDp: string('profile_image_dp'),
  employeeFirstName: shortText('employee_first_name'),
  employeeMiddleName: shortText('employee_middle_name'),
  employeeLastName: shortText('employee_last_name'),
  employeeEmail: string('employee_email'),
  designationName: shortText('designation_name'),
  departmentName: shortText('department_name'),
  userTrackerId: string('user_tracker_id'),
  userId: string('user_id'),
  employeeFullName: shortText('employee_full_name'),
  employeeStatus: string('employee_status'),
  employeeEntityId: string('employee_entity_id'),
  employeeId: string('employee_id'),
  employeeLanguagePreference: string('employee_language_preference'),
}) {}

/**
 * The people are one level further down, next to a `success` and `status` of their own. A post
 * therefore reaches them through `leaderboardUsers.data`.
 */
export class LeaderboardUsers extends record('LeaderboardUsers', {
  success: integer('success'),
  status: integer('status'),
  data: list(LeaderboardUsersInfo, 'data'),
}) {}

/** The preview of a link in a post or comment. */
export class Thumbnail extends record('Thumbnail', {
  title: shortText('title'),
  description: shortText('description'),
  images: string('images'),
  type: string('type'),
  url: string('url'),
}) {}

/**
 * Posts and comments both use this class for their attachments, so a changed key affects both.
 */
export class AttachmentNetwork extends record('AttachmentNetwork', {
  name: shortText('name'),
  src: string('src'),
  type: string('type'),
}) {}

/**
 * These are plain field definitions instead of a record, so that `Creator`, `Sender` and
 * `CommentsBy` share them and still are separate classes. A change here reaches all three. `Tags`
 * lists its fields itself and has to be changed separately.
 */
const person = {
  avatar: string('avatar'),
  name: shortText('name'),
  userId: string('user_id'),
  designationName: shortText('designation_name'),
  departmentName: shortText('department_name'),
  email: string('email'),
};

export class Creator extends record('Creator', person) {}

/**
 * A field that is listed after the spread replaces a shared one of the same name.
 * `employeeFirstName` has no counterpart in `person`, so it is only added.
 */
export class Sender extends record('Sender', {
  ...person,
  employeeFirstName: shortText('employee_first_name'),
}) {}

/** A person who is tagged in a post or comment. */
export class Tags extends record('Tags', {
  avatar: string('avatar'),
  name: shortText('name'),
  userId: string('user_id'),
  designationName: shortText('designation_name'),
  departmentName: shortText('department_name'),
  employeeFullName: shortText('employee_full_name'),
  employeeFirstName: shortText('employee_first_name'),
  email: string('email'),
}) {}

export class CommentsBy extends record('CommentsBy', person) {}

/**
 * `isReported` accepts any value here, whereas the same key in `PostDetail` is a boolean. Code
 * that reads it from a comment can't rely on getting `true` or `false`.
 */
export class LastComment extends record('LastComment', {
  isReported: anyValue('is_reported'),
  commentId: string('comment_id'),
  attachments: list(AttachmentNetwork, 'attachments'),
  thumbnail: nested(Thumbnail, 'thumbnail'),
  message: string('message'),
  commentsBy: nested(CommentsBy, 'comments_by'),
  tags: list(Tags, 'tags'),
  createdAt: string('created_at'),
  isCreator: boolean('is_creator'),
  isLiked: boolean('is_liked'),
  likeCount: integer('like_count'),
  isClapped: boolean('is_clapped'),
  clapCount: integer('clap_count'),
}) {}

/**
 * `isMember` is text although `isAdmin` is a boolean. Compare it with `'true'`, since the string
 * `'false'` is truthy as well. If the reply omits `is_admin` or `is_archive`, the group counts as
 * one that the user doesn't administer and that isn't archived.
 */
export class GroupDetailsData_ extends record('GroupDetailsData_', {
  groupName: shortText('group_name'),
  groupType: string('group_type'),
  isMember: string('is_member'),
  isAdmin: boolean('is_admin').withDefault(false),
  isArchive: integer('is_archive').withDefault(0),
  groupIcon: string('group_icon'),
  description: longText('description'),
}) {}

/**
 * `best_frame` is spelled like its key, unlike the other properties. Mappers that pair fields by
 * name don't find `bestFrame` for it, so they have to name that pair explicitly.
 */
export class AwardImage extends record('AwardImage', {
  type: string('type'),
  name: shortText('name'),
  awardThumbnailPath: string('award_thumbnail_path'),
  best_frame: string('best_frame'),
  url: string('url'),
}) {}

export class AdditionalFeedDataResponse extends record('AdditionalFeedDataResponse', {
  hideNominator: boolean('hide_nominator').withDefault(false),
}) {}

/**
 * Some fields are easy to confuse. `commentCount` and `commentsCount` come from two different
 * keys, and `lastComment` is a list despite its singular name. `groupDetailsData` is read from
 * `group_details`. Entries of `tags` may be `undefined` here, unlike those in `LastComment`, so
 * check each one before use.
 */
export class PostDetail extends record('PostDetail', {
  isCitationToBeShown: integer('is_citation_to_be_shown'),
  citationMessage: longText('citation_message'),
  workAnnFeedVersion: integer('work_ann_feed_version'),
  isReported: boolean('is_reported'),
  isPinned: boolean('is_pinned'),
  leaderboardUsers: nested(LeaderboardUsers, 'leaderboard_users'),
  thumbnail: nested(Thumbnail, 'thumbnail'),
  postId: string('post_id'),
  groupId: string('group_id'),
  feedRender: string('feed_render'),
  isDirectAward: boolean('is_direct_award'),
  awardFeedVersion: integer('award_feed_version'),
  postType: string('post_type'),
  htmlContent: string('html_content'),
  leaderboardOld: boolean('leaderboard_old'),
  message: string('message'),
  profileInfo: string('profile_info'),
  attachments: list(AttachmentNetwork, 'attachments'),
  creator: nested(Creator, 'creator'),
  sender: nested(Sender, 'sender'),
  tags: list(nested(Tags).optional(), 'tags'),
  wishboards: list(anyValue(), 'wishboards'),
  createdAt: string('created_at'),
  updatedAt: string('updated_at'),
  isLiked: boolean('is_liked'),
  likeCount: integer('like_count'),
  isClapped: boolean('is_clapped'),
  clapCount: integer('clap_count'),
  isCreator: boolean('is_creator'),
  commentCount: integer('comment_count'),
  commentsCount: integer('comments_count'),
  lastComment: list(LastComment, 'last_comment'),
  pollId: string('poll_id'),
  cardBgImage: string('card_bg_image'),
  awardCitationMsgVersion: integer('award_citation_msg_version'),
  groupDetailsData: nested(GroupDetailsData_, 'group_details'),
  awardImage: nested(AwardImage, 'award_image'),
  showMoreCitation: boolean('show_more_citation'),
  additionalFeedData: nested(AdditionalFeedDataResponse, 'additional_feed_data'),
}) {}

/** `postDetails` contains the posts of a group, and `newPostDetails` those of the company. */
export class Feeds extends record('Feeds', {
  success: integer('success'),
  message: string('message'),
  feedPref: integer('feed_pref'),
  groupId: string('group_id'),
  totalCount: integer('total_count'),
  postDetails: list(PostDetail, 'post_details'),
  newPostDetails: list(PostDetail, 'data'),
}) {}

/**
 * Both fields contain a `Feeds`, which has two lists of posts. A reader has to choose the right
 * list as well as the right field. Callers must use the property name `releavantFeeds` as it is
 * spelled here.
 */
export class FeedDetailsData extends reply('FeedDetailsData', 'DataFeed', {
  feeds: nested(Feeds, 'feeds'),
  releavantFeeds: nested(Feeds, 'fetchRelevantFeeds'),
}) {}

/** `relevantPostDetails` contains related posts. */
export class FetchFeedPost extends record('FetchFeedPost', {
  success: integer('success'),
  message: string('message'),
  postDetails: list(PostDetail, 'post_details'),
  relevantPostDetails: list(PostDetail, 'data'),
}) {}

export class FeedDetailsResponseData extends reply('FeedDetailsResponseData', 'DataFeedDetails', {
  fetchFeedPost: nested(FetchFeedPost, 'fetchFeedPost'),
  fetchRelevantFeeds: nested(FetchFeedPost, 'fetchRelevantFeeds'),
}) {}

/**
 * This class and the three below differ only in the key under which the shared `Outcome` arrives.
 * A mutation needs the class with its own key, because another one would look for the outcome in
 * the wrong place.
 */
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
