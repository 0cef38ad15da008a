import { complete } from '#/core/records/complete';
import { asText } from '#/core/records/conversions';
import { integer, list, nested, text, truth } from '#/core/records/fields';
import { leftOut, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import {
  AddGroup,
  CommentType,
  Controls,
  EmployeeDetail,
  GetPendingRequest,
  GroupDetails,
  GroupDetailsInfoData,
  GroupMenu,
  IntegrationStatus,
  Linkedin,
  MemberPermission,
  PostType,
  RequestedUser,
  ResultPermission,
  SearchViewAll,
  UserDatum,
} from './replies';

/** One group of a list. */
export class GroupListEntity extends record('GroupListEntity', complete(SearchViewAll)) {}

export class LinkedinInfo extends record('LinkedinInfo', {
  status: text(),
  enabledPostTypes: list(text()),
}) {}

export class IntegrationStatusInfo extends record('IntegrationStatusInfo', {
  giphy: text(),
  linkedin: nested(LinkedinInfo),
}) {}

/** The kinds of post that the group allows. */
class PostTypeInfo extends record('PostTypeInfo', complete(PostType)) {}

/** The kinds of comment that the group allows. */
class CommentTypeInfo extends record('CommentTypeInfo', complete(CommentType)) {}

/** A group with what the user may do there. */
export class GroupDetailsEntity extends record('GroupDetailsEntity', {
  groupId: text(),
  isAdmin: truth(),
  groupType: text(),
  groupName: text(),
  description: text(),
  groupIcon: text(),
  memberCount: integer(),
  pendingRequest: text(),
  loggedInUserType: text(),
  isMember: truth(),
  canPost: truth(),
  canComment: truth(),
  canPoll: truth(),
  integrationStatus: nested(IntegrationStatusInfo),
  isArchive: integer(),
  feedVisible: integer(),
  postType: nested(PostTypeInfo),
  commentType: nested(CommentTypeInfo),
}) {}

/** A group with its counters. */
export class GroupInfoDetailsEntity extends record(
  'GroupInfoDetailsEntity',
  complete(GroupDetailsInfoData),
) {}

export class GroupCreatedEntity extends record('GroupCreatedEntity', complete(AddGroup)) {}

export class GroupMemberDetailsEntity extends record(
  'GroupMemberDetailsEntity',
  complete(UserDatum),
) {}

class GroupPendingRequestEntity extends record('GroupPendingRequestEntity', {
  success: integer(),
  requestCount: integer(),
}) {}

/** A colleague who asks to join a closed group. */
export class GroupPendingUserListEntity extends record(
  'GroupPendingUserListEntity',
  complete(RequestedUser),
) {}

/** What one role may do in the group. */
class ControlsEntity extends record('ControlsEntity', complete(Controls)) {}

export class ResultPermissionEntity extends record('ResultPermissionEntity', {
  groupId: text(),
  adminControlsEntity: nested(ControlsEntity),
  memberControlsEntity: nested(ControlsEntity),
}) {}

class GroupPermissionEntity extends record('GroupPermissionEntity', {
  success: integer(),
  checkAccess: truth(),
  result: nested(ResultPermissionEntity),
}) {}

/** A colleague who can be invited to the group. */
export class UsersDetailEntity extends record('UsersDetailEntity', {
  ...complete(EmployeeDetail),
  employeeStatus: integer().or(-1),
}) {}

export const toGroupListEntity = mapper(
  SearchViewAll,
  GroupListEntity,
  { pendingRequest: (reply) => reply.pendingRequest ?? '' },
  { needsReply: true },
);

export const toGroupListEntityFromMenu = mapper(GroupMenu, GroupListEntity, {
  description: leftOut,
  groupType: leftOut,
  userType: leftOut,
  memberCount: leftOut,
  pendingRequest: leftOut,
  isArchive: leftOut,
});

// A state that the service leaves out reads "null"; without the record around it, there is none.
export const toLinkedinInfo = mapper(Linkedin, LinkedinInfo, {
  status: (reply) => asText(reply.status) ?? 'null',
});

export const toIntegrationStatusInfo = mapper(IntegrationStatus, IntegrationStatusInfo, {
  giphy: (reply) => asText(reply.giphy) ?? 'null',
  linkedin: (reply) => reply.linkedin,
});

export const toGroupDetailsEntity = mapper(GroupDetails, GroupDetailsEntity, {
  isMember: (reply) => reply.isMember === 'true',
  loggedInUserType: 'loggedinUserType',
  integrationStatus: (reply) => reply.integrationStatus,
});

export const toGroupInfoDetailsEntity = mapper(GroupDetailsInfoData, GroupInfoDetailsEntity);

export const toGroupCreatedEntity = mapper(AddGroup, GroupCreatedEntity);

export const toGroupMemberDetailsEntity = mapper(UserDatum, GroupMemberDetailsEntity);

export const toGroupPendingRequestEntity = mapper(GetPendingRequest, GroupPendingRequestEntity);

export const toGroupPendingUserListEntity = mapper(RequestedUser, GroupPendingUserListEntity);

export const toResultPermissionEntity = mapper(ResultPermission, ResultPermissionEntity, {
  adminControlsEntity: 'adminControls',
  memberControlsEntity: 'memberControls',
});

export const toGroupPermissionEntity = mapper(MemberPermission, GroupPermissionEntity);

export const toUsersDetailEntity = mapper(EmployeeDetail, UsersDetailEntity);
