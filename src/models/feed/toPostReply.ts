/*
 * Sets up one mapper for each pair of a record and its reply class, from the parts of a post up to
 * the post itself. The record's class comes first and the reply's class second. The third argument
 * covers the fields that can't simply be copied by name: `keepDefault` leaves a field at its
 * default, a string names another source field, and a function computes the value.
 */
import { keepDefault, mapper } from '#/core/records/mapper';
import {
  AwardImageInfo,
  CommentsByInfo,
  GroupDetailsDatum,
  LastCommentInfo,
  LeaderboardUsersInfoDetailsEntity,
  missingLeaderboardFields,
  PostDetailsEntity,
  TagsInfo,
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

// Converts a post back to the format of a response. Not used yet. Fields that no screen needs are missing. To
// change a visible post, use `copyWith` instead.

export const toTags = mapper(TagsInfo, Tags, {
  employeeFullName: keepDefault,
  employeeFirstName: keepDefault,
  email: keepDefault,
});

export const toCommentsBy = mapper(CommentsByInfo, CommentsBy, { email: keepDefault });

export const toLastComment = mapper(LastCommentInfo, LastComment, {
  thumbnail: keepDefault,
  tags: keepDefault,
});

export const toLeaderboardUsersInfo = mapper(
  LeaderboardUsersInfoDetailsEntity,
  LeaderboardUsersInfo,
  missingLeaderboardFields,
);

export const toGroupDetailsData = mapper(GroupDetailsDatum, GroupDetailsData_, {
  // The record has a boolean, but the reply class has text, so `true` becomes `'true'` and `false`
  // becomes `'false'`.
  isMember: (group) => String(group.isMember),
});

export const toAwardImage = mapper(AwardImageInfo, AwardImage, { best_frame: 'bestFrame' });

export const toPostDetail = mapper(PostDetailsEntity, PostDetail, {
  isCitationToBeShown: keepDefault,
  isReported: keepDefault,
  groupId: keepDefault,
  leaderboardOld: keepDefault,
  profileInfo: keepDefault,
  wishboards: keepDefault,
  updatedAt: keepDefault,
  pollId: keepDefault,
  groupDetailsData: 'groupDetails',
});
