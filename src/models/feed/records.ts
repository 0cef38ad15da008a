import { complete } from '#/core/records/complete';
import { anything, integer, list, nested, text, truth } from '#/core/records/fields';
import { leftOut, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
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

export class Attachment extends record('Attachment', complete(AttachmentNetwork)) {}

/** The preview of a link. */
export class ThumbnailInfo extends record('ThumbnailInfo', {
  ...complete(Thumbnail),
  publicUrl: text(),
}) {}

export class CreatorInfo extends record('CreatorInfo', complete(Creator)) {}

export class SenderInfo extends record('SenderInfo', complete(Sender)) {}

/** A colleague whom the post mentions or thanks. */
export class TagsInfo extends record('TagsInfo', {
  avatar: text(),
  name: text(),
  userId: text(),
  email: text(),
  designationName: text(),
  departmentName: text(),
  employeeFullName: text(),
  employeeFirstName: text(),
}) {}

export class CommentsByInfo extends record('CommentsByInfo', complete(CommentsBy)) {}

/** The newest comment, as the card in the feed shows it. */
export class LastCommentInfo extends record('LastCommentInfo', {
  ...complete(LastComment),
  isReported: anything().or(''),
  attachments: list(Attachment),
  thumbnail: nested(ThumbnailInfo),
  commentsBy: nested(CommentsByInfo),
  tags: list(TagsInfo),
}) {}

export class LeaderboardUsersInfoDetailsEntity extends record(
  'LeaderboardUsersInfoDetailsEntity',
  complete(LeaderboardUsersInfo),
) {}

/** The colleagues whom a leaderboard post celebrates. */
export class LeaderboardUsersDetailsEntity extends record('LeaderboardUsersDetailsEntity', {
  success: integer(),
  status: integer(),
  data: list(LeaderboardUsersInfoDetailsEntity),
}) {}

/** The group that a post belongs to. */
export class GroupDetailsDatum extends record('GroupDetailsDatum', {
  ...complete(GroupDetailsData_),
  isMember: truth(),
}) {}

/** The picture or animation of an award. */
export class AwardImageInfo extends record('AwardImageInfo', {
  type: text(),
  name: text(),
  awardThumbnailPath: text(),
  bestFrame: text(),
  url: text(),
}) {}

export class AdditionalFeedData extends record('AdditionalFeedData', {
  hideNominator: truth(),
}) {}

export class PostDetailsEntity extends record('PostDetailsEntity', {
  leaderboardUsers: nested(LeaderboardUsersDetailsEntity),
  isReported: truth(),
  isPinned: truth(),
  isDirectAward: truth(),
  leaderboardOld: truth(),
  isCitationToBeShown: truth(),
  thumbnail: nested(ThumbnailInfo),
  citationMessage: text(),
  workAnnFeedVersion: integer(),
  postId: text(),
  feedRender: text(),
  postType: text(),
  groupId: text(),
  htmlContent: text(),
  message: text(),
  profileInfo: text(),
  createdAt: text(),
  updatedAt: text(),
  pollId: text(),
  cardBgImage: text(),
  awardFeedVersion: integer(),
  attachments: list(Attachment),
  creator: nested(CreatorInfo),
  sender: nested(SenderInfo),
  tags: list(TagsInfo),
  wishboards: list(anything()),
  likeCount: integer(),
  clapCount: integer(),
  commentCount: integer(),
  commentsCount: integer(),
  isLiked: truth(),
  isClapped: truth(),
  isCreator: truth(),
  lastComment: list(LastCommentInfo),
  awardCitationMsgVersion: integer(),
  groupDetails: nested(GroupDetailsDatum),
  awardImage: nested(AwardImageInfo),
  showMoreCitation: truth(),
  additionalFeedData: nested(AdditionalFeedData),
}) {}

class FetchFeedPostEntity extends record('FetchFeedPostEntity', {
  message: text(),
  success: integer(),
  postDetailsList: list(PostDetailsEntity),
}) {}

export const toThumbnailInfo = mapper(Thumbnail, ThumbnailInfo, { publicUrl: leftOut });

export const toCommentsByInfo = mapper(CommentsBy, CommentsByInfo, { email: leftOut });

export const toLastCommentInfo = mapper(LastComment, LastCommentInfo, {
  thumbnail: leftOut,
  tags: leftOut,
});

/** What a post does not say about the people of a leaderboard. */
export const untold = {
  employeeMiddleName: leftOut,
  employeeLastName: leftOut,
  employeeEmail: leftOut,
  employeeFullName: leftOut,
  employeeStatus: leftOut,
  employeeLanguagePreference: leftOut,
};

export const toLeaderboardUsersInfoDetailsEntity = mapper(
  LeaderboardUsersInfo,
  LeaderboardUsersInfoDetailsEntity,
  untold,
);

export const toGroupDetailsDatum = mapper(GroupDetailsData_, GroupDetailsDatum, {
  isMember: (reply) => reply.isMember === 'true',
});

export const toAwardImageInfo = mapper(AwardImage, AwardImageInfo, { bestFrame: 'best_frame' });

export const toPostDetailsEntity = mapper(PostDetail, PostDetailsEntity, {
  isCitationToBeShown: (reply) => reply.isCitationToBeShown === 1,
  leaderboardOld: leftOut,
  profileInfo: leftOut,
  wishboards: leftOut,
  tags: (reply) => reply.tags?.map((tag) => tag ?? new Tags()),
  groupDetails: 'groupDetailsData',
});

export const toFetchFeedPostEntity = mapper(FetchFeedPost, FetchFeedPostEntity, {
  postDetailsList: 'postDetails',
});
