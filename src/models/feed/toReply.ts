import { leftOut, mapper } from '#/core/records/mapper';
import {
  AwardImageInfo,
  CommentsByInfo,
  GroupDetailsDatum,
  LastCommentInfo,
  LeaderboardUsersInfoDetailsEntity,
  PostDetailsEntity,
  TagsInfo,
  untold,
} from './records';
import {
  AwardImage,
  CommentsBy,
  GroupDetailsData_,
  LastComment,
  LeaderboardUsersInfo,
  PostDetail,
  Tags,
} from './replies';

// Turns a post back into the backend's reply, for code that has to pass it on in that form. Fields that the
// screens don't use stay absent: to change a post that shows, copy it instead.

export const toTags = mapper(TagsInfo, Tags, {
  employeeFullName: leftOut,
  employeeFirstName: leftOut,
  email: leftOut,
});

export const toCommentsBy = mapper(CommentsByInfo, CommentsBy, { email: leftOut });

export const toLastComment = mapper(LastCommentInfo, LastComment, {
  thumbnail: leftOut,
  tags: leftOut,
});

export const toLeaderboardUsersInfo = mapper(
  LeaderboardUsersInfoDetailsEntity,
  LeaderboardUsersInfo,
  untold,
);

export const toGroupDetailsData = mapper(GroupDetailsDatum, GroupDetailsData_, {
  isMember: (group) => String(group.isMember),
});

export const toAwardImage = mapper(AwardImageInfo, AwardImage, { best_frame: 'bestFrame' });

export const toPostDetail = mapper(PostDetailsEntity, PostDetail, {
  isCitationToBeShown: leftOut,
  isReported: leftOut,
  groupId: leftOut,
  leaderboardOld: leftOut,
  profileInfo: leftOut,
  wishboards: leftOut,
  updatedAt: leftOut,
  pollId: leftOut,
  groupDetailsData: 'groupDetails',
});
