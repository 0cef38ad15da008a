import { asText } from '#/core/records/conversions';
import { anything, integer, list, nested, text, truth } from '#/core/records/fields';
import { leftOut, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import {
  AddGroup,
  EmployeeDetail,
  GetPendingRequest,
  GroupDetails,
  GroupDetailsInfoData,
  GroupMenu,
  IntegrationStatus,
  Linkedin,
  MemberPermission,
  RequestedUser,
  ResultPermission,
  SearchViewAll,
  UserDatum,
} from './replies';

/** One group of a list. */
export class GroupListEntity extends record('GroupListEntity', {
  description: text(),
  groupIcon: text(),
  groupId: text(),
  groupName: text(),
  groupType: text(),
  userType: text(),
  memberCount: text(),
  pendingRequest: anything(),
  isArchive: integer(),
  newcount: integer(),
}) {}

export class LinkedinInfo extends record('LinkedinInfo', {
  status: text(),
  enabledPostTypes: list(text()),
}) {}

export class IntegrationStatusInfo extends record('IntegrationStatusInfo', {
  giphy: text(),
  linkedin: nested(LinkedinInfo),
}) {}

/** The kinds of post that the group allows. */
class PostTypeInfo extends record('PostTypeInfo', {
  post: truth(),
  greetings: truth(),
  appreciate: truth(),
}) {}

/** The kinds of comment that the group allows. */
class CommentTypeInfo extends record('CommentTypeInfo', {
  post: truth(),
  greetings: truth(),
  appreciate: truth(),
}) {}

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
export class GroupInfoDetailsEntity extends record('GroupInfoDetailsEntity', {
  groupId: text(),
  isAdmin: text(),
  groupType: text(),
  groupName: text(),
  description: text(),
  groupIcon: text(),
  memberCount: integer(),
  isMember: text(),
  isArchive: integer(),
  feedVisible: integer(),
  pendingRequest: text(),
  adminCount: integer(),
  requestCount: integer(),
  loggedinUserType: text(),
}) {}

export class GroupCreatedEntity extends record('GroupCreatedEntity', {
  success: text(),
  message: text(),
  groupId: text(),
  groupName: text(),
  groupIcon: text(),
  type: text(),
}) {}

export class GroupMemberDetailsEntity extends record('GroupMemberDetailsEntity', {
  id: integer(),
  name: text(),
  email: text(),
  avathar: text(),
  isAdmin: integer(),
  type: text(),
}) {}

class GroupPendingRequestEntity extends record('GroupPendingRequestEntity', {
  success: integer(),
  requestCount: integer(),
}) {}

/** A colleague who asks to join a closed group. */
export class GroupPendingUserListEntity extends record('GroupPendingUserListEntity', {
  id: integer(),
  name: text(),
  email: text(),
  avathar: text(),
}) {}

/** What one role may do in the group. */
class ControlsEntity extends record('ControlsEntity', {
  canPost: truth(),
  canComment: truth(),
  canPoll: truth(),
}) {}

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
  employeeUserId: integer(),
  employeeFirstName: text(),
  employeeLastName: text(),
  employeeEmail: text(),
  employeeStatus: integer().or(-1),
  profileImageDp: text(),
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
