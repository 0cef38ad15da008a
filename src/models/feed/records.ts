/*
 * Defines the entities of a post and the mappers that create them from replies. The post entity
 * nests the smaller ones, such as its creator, tags, group and latest comment, and the entity for
 * a single fetched post wraps a list of such posts. A mapper names only the fields that need
 * special treatment: a string gives another source property, a function computes the value, and
 * `keepDefault` marks a field that is not filled from the reply.
 */
import { anyValue, boolean, integer, list, nested, string } from '#/core/records/fields';
import { keepDefault, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { requiredFields } from '#/core/records/requiredFields';
import {
  AttachmentNetwork,
  AwardImage,
  CommentsBy,
  Creator,
  FetchFeedPost,
  GroupDetailsData_,
  LastComment,
  LeaderboardUsersInfo,
  PostDetail,
  Sender,
  Tags,
  Thumbnail,
} from './replies';

/**
 * Comments use this class too, so a field added to `AttachmentNetwork` shows up in both posts and
 * comments.
 */
export class Attachment extends record('Attachment', requiredFields(AttachmentNetwork)) {}

/** The preview of a link. */
export class ThumbnailInfo extends record('ThumbnailInfo', {
  ...requiredFields(Thumbnail),
  publicUrl: string(),
}) {}

export class CreatorInfo extends record('CreatorInfo', requiredFields(Creator)) {}

export class SenderInfo extends record('SenderInfo', requiredFields(Sender)) {}

/** A colleague whom the post mentions or thanks. */
export class TagsInfo extends record('TagsInfo', {
  avatar: string(),
  name: string(),
  userId: string(),
  email: string(),
  designationName: string(),
  departmentName: string(),
  employeeFullName: string(),
  employeeFirstName: string(),
}) {}

export class CommentsByInfo extends record('CommentsByInfo', requiredFields(CommentsBy)) {}

/** The latest comment, which the feed shows below the post. */
export class LastCommentInfo extends record('LastCommentInfo', {
  ...requiredFields(LastComment),
  isReported: anyValue().withDefault(''),
  attachments: list(Attachment),
  thumbnail: nested(ThumbnailInfo),
  commentsBy: nested(CommentsByInfo),
  tags: list(TagsInfo),
}) {}

export class LeaderboardUsersInfoDetailsEntity extends record(
  'LeaderboardUsersInfoDetailsEntity',
  requiredFields(LeaderboardUsersInfo),
) {}

export class LeaderboardUsersDetailsEntity extends record('LeaderboardUsersDetailsEntity', {
  success: integer(),
  status: integer(),
  data: list(LeaderboardUsersInfoDetailsEntity),
}) {}

/** The group of a post. */
export class GroupDetailsDatum extends record('GroupDetailsDatum', {
  ...requiredFields(GroupDetailsData_),
  isMember: boolean(),
}) {}

/** The image or animation of an award. */
export class AwardImageInfo extends record('AwardImageInfo', {
  type: string(),
  name: string(),
  awardThumbnailPath: string(),
  bestFrame: string(),
  url: string(),
}) {}

export class AdditionalFeedData extends record('AdditionalFeedData', {
  hideNominator: boolean(),
}) {}

/**
 * The fields are listed by hand, so a new field of the reply must be added here as well.
 * `postUpdates` identifies posts by `postId`, and published changes name fields of this class.
 * `commentCount` and `commentsCount` are set together when comments are loaded, so a change to one
 * should include the other.
 */
export class PostDetailsEntity extends record('PostDetailsEntity', {
  leaderboardUsers: nested(LeaderboardUsersDetailsEntity),
  isReported: boolean(),
  isPinned: boolean(),
  isDirectAward: boolean(),
  leaderboardOld: boolean(),
  isCitationToBeShown: boolean(),
  thumbnail: nested(ThumbnailInfo),
  citationMessage: string(),
  workAnnFeedVersion: integer(),
  postId: string(),
  feedRender: string(),
  postType: string(),
  groupId: string(),
  htmlContent: string(),
  message: string(),
  profileInfo: string(),
  createdAt: string(),
  updatedAt: string(),
  pollId: string(),
  cardBgImage: string(),
  awardFeedVersion: integer(),
  attachments: list(Attachment),
  creator: nested(CreatorInfo),
  sender: nested(SenderInfo),
  tags: list(TagsInfo),
  wishboards: list(anyValue()),
  likeCount: integer(),
  clapCount: integer(),
  commentCount: integer(),
  commentsCount: integer(),
  isLiked: boolean(),
  isClapped: boolean(),
  isCreator: boolean(),
  lastComment: list(LastCommentInfo),
  awardCitationMsgVersion: integer(),
  groupDetails: nested(GroupDetailsDatum),
  awardImage: nested(AwardImageInfo),
  showMoreCitation: boolean(),
  additionalFeedData: nested(AdditionalFeedData),
}) {}

/**
 * `fetchFeedPost` uses only the first entry of `postDetailsList`. An empty list means that the
 * post is gone, and the post is then removed from the views.
 */
class FetchFeedPostEntity extends record('FetchFeedPostEntity', {
  message: string(),
  success: integer(),
  postDetailsList: list(PostDetailsEntity),
}) {}

export const toThumbnailInfo = mapper(Thumbnail, ThumbnailInfo, { publicUrl: keepDefault });

export const toCommentsByInfo = mapper(CommentsBy, CommentsByInfo, { email: keepDefault });

export const toLastCommentInfo = mapper(LastComment, LastCommentInfo, {
  thumbnail: keepDefault,
  tags: keepDefault,
});

/** Fields of people that are missing in a leaderboard post. */
export const missingLeaderboardFields = {
  employeeMiddleName: keepDefault,
  employeeLastName: keepDefault,
  employeeEmail: keepDefault,
  employeeFullName: keepDefault,
  employeeStatus: keepDefault,
  employeeLanguagePreference: keepDefault,
};

/**
 * The overrides come from a shared object, which is exported so that other mappers of leaderboard
 * people can use the same set.
 */
export const toLeaderboardUsersInfoDetailsEntity = mapper(
  LeaderboardUsersInfo,
  LeaderboardUsersInfoDetailsEntity,
  missingLeaderboardFields,
);

export const toGroupDetailsDatum = mapper(GroupDetailsData_, GroupDetailsDatum, {
  // The reply has text here, but the entity a boolean. Only the exact text "true" gives `true`;
  // "false" or a missing value gives `false`.
  isMember: (reply) => reply.isMember === 'true',
});

/**
 * The reply record itself names this property with an underscore, so the source has to be given
 * explicitly.
 */
export const toAwardImageInfo = mapper(AwardImage, AwardImageInfo, { bestFrame: 'best_frame' });

export const toPostDetailsEntity = mapper(PostDetail, PostDetailsEntity, {
  // The reply has a number: 1 gives `true`, while 0 or a missing value gives `false`. The
  // comparison is strict, so the text "1" would not count either.
  isCitationToBeShown: (reply) => reply.isCitationToBeShown === 1,
  leaderboardOld: keepDefault,
  profileInfo: keepDefault,
  wishboards: keepDefault,
  // A null entry becomes an empty `Tags`, so the list keeps its length and order: a list of A,
  // null and B still has three entries, with B in third place. A missing list stays `undefined`.
  tags: (reply) => reply.tags?.map((tag) => tag ?? new Tags()),
  groupDetails: 'groupDetailsData',
});

/**
 * The source is `postDetails`, although the entity calls the field `postDetailsList`.
 * `fetchFeedPost` decides from this list whether the post still exists, so the two names must stay
 * linked here.
 */
export const toFetchFeedPostEntity = mapper(FetchFeedPost, FetchFeedPostEntity, {
  postDetailsList: 'postDetails',
});
