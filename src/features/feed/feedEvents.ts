import { nested, text, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { PostDetailsEntity } from '#/models/feed/records';
import { GroupDetailsEntity } from '#/models/groups/records';

/** What the pages of the feed ask of their holder. Posts are named by their ids, never by their places. */

/** The list opens with the posts of a group, or without an id with those of the whole company. */
export class FeedPageInitiated extends record('FeedPageInitiated', { groupId: text() }) {}

/** Asks what the group is and what the user may do there. */
export class FeedGroupRequested extends record('FeedGroupRequested', {}) {}

/** The page around the list knows the group; it may still be on its way. */
export class FeedGroupGiven extends record('FeedGroupGiven', {
  groupDetails: nested(GroupDetailsEntity),
}) {}

/** Loads the posts that show anew. */
export class FeedPageRefresh extends record('FeedPageRefresh', {}) {}

/** Of the company's posts, shows those that matter to the user, or all. */
export class SetRecommended extends record('SetRecommended', { isRecommended: truth() }) {}

export class InvitedMembers extends record('InvitedMembers', {}) {}

/** Joins the group whose posts show, or asks to. */
export class FeedGroupJoinEvent extends record('FeedGroupJoinEvent', {}) {}

/** Claps for a post, or takes the clap back. */
export class FeedPostClap extends record('FeedPostClap', {
  post: nested(PostDetailsEntity),
  value: truth(),
}) {}

export class FeedGetDeletePost extends record('FeedGetDeletePost', { postId: text() }) {}

export class FeedPostReportAbuse extends record('FeedPostReportAbuse', {
  postId: text(),
  message: text(),
}) {}

/** Copies the address under which the website shows a post. */
export class FeedSheetCopyLink extends record('FeedSheetCopyLink', { postId: text() }) {}

/** Shares a post on LinkedIn, if need be after connecting an account. */
export class FeedPostLinkedAuthentication extends record('FeedPostLinkedAuthentication', {
  postItem: nested(PostDetailsEntity),
}) {}

/** Plays a stored video, whose address the service has to sign first. */
export class FeedFetchSignedUrlEvent extends record('FeedFetchSignedUrlEvent', { url: text() }) {}

/** A post has changed on its own page. */
export class FeedPostUpdateItem extends record('FeedPostUpdateItem', {
  post: nested(PostDetailsEntity),
}) {}

/** A post has been deleted on its own page. */
export class FeedPostRemoveItem extends record('FeedPostRemoveItem', { postId: text() }) {}

/** Somebody has scrolled back to a post of which the list has kept but the outline. */
export class PostOutlineSeen extends record('PostOutlineSeen', { postId: text() }) {}

/** Announced once the service has deleted a post. */
export class PostDeleted extends record('PostDeleted', { postId: text(), message: text() }) {}

export type FeedListEvent =
  | FeedPageInitiated
  | FeedGroupRequested
  | FeedGroupGiven
  | FeedPageRefresh
  | SetRecommended
  | InvitedMembers
  | FeedGroupJoinEvent
  | FeedPostUpdateItem
  | FeedPostRemoveItem
  | PostOutlineSeen;

export type PostEvent =
  | FeedPostClap
  | FeedGetDeletePost
  | FeedPostReportAbuse
  | FeedSheetCopyLink
  | FeedPostLinkedAuthentication
  | FeedFetchSignedUrlEvent;
