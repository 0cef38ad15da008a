/*
 * Defines the records of groups that the screens use, and the mappers that create them from
 * replies. Where a record has the same fields as its reply, `requiredFields` derives them from the
 * reply class; otherwise they are listed, because names or types differ. A mapper pairs fields by
 * name, and its third argument contains the exceptions. The operations choose the part of a reply
 * and call the mapper on it, or its `list` for several items.
 */
import { toText } from '#/core/records/conversions';
import { boolean, integer, list, nested, string } from '#/core/records/fields';
import { keepDefault, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { requiredFields } from '#/core/records/requiredFields';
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

/**
 * Search results and the group switcher share this record but fill it through different mappers.
 * After the one for the menu, several fields contain only defaults.
 */
export class GroupListEntity extends record('GroupListEntity', requiredFields(SearchViewAll)) {}

export class LinkedinInfo extends record('LinkedinInfo', {
  status: string(),
  enabledPostTypes: list(string()),
}) {}

/**
 * `giphy` is text, not a boolean, and a missing value becomes `'null'`, so testing whether it is
 * truthy tells nothing.
 */
export class IntegrationStatusInfo extends record('IntegrationStatusInfo', {
  giphy: string(),
  linkedin: nested(LinkedinInfo),
}) {}

class PostTypeInfo extends record('PostTypeInfo', requiredFields(PostType)) {}

class CommentTypeInfo extends record('CommentTypeInfo', requiredFields(CommentType)) {}

/** A group with the user's permissions there. */
export class GroupDetailsEntity extends record('GroupDetailsEntity', {
  groupId: string(),
  isAdmin: boolean(),
  groupType: string(),
  groupName: string(),
  description: string(),
  groupIcon: string(),
  memberCount: integer(),
  pendingRequest: string(),
  loggedInUserType: string(),
  isMember: boolean(),
  canPost: boolean(),
  canComment: boolean(),
  canPoll: boolean(),
  integrationStatus: nested(IntegrationStatusInfo),
  isArchive: integer(),
  feedVisible: integer(),
  postType: nested(PostTypeInfo),
  commentType: nested(CommentTypeInfo),
}) {}

/** A group with its counters. */
export class GroupInfoDetailsEntity extends record(
  'GroupInfoDetailsEntity',
  requiredFields(GroupDetailsInfoData),
) {}

export class GroupCreatedEntity extends record('GroupCreatedEntity', requiredFields(AddGroup)) {}

/**
 * `memberUpdates` identifies members by the `id` of this record, so that field must stay.
 */
export class GroupMemberDetailsEntity extends record(
  'GroupMemberDetailsEntity',
  requiredFields(UserDatum),
) {}

/**
 * The count is an integer here, whereas `pendingRequest` in `GroupDetailsEntity` is a string.
 */
class GroupPendingRequestEntity extends record('GroupPendingRequestEntity', {
  success: integer(),
  requestCount: integer(),
}) {}

/** A colleague who has requested to join a closed group. */
export class GroupPendingUserListEntity extends record(
  'GroupPendingUserListEntity',
  requiredFields(RequestedUser),
) {}

/** The permissions of the admins, or of the other members. */
class ControlsEntity extends record('ControlsEntity', requiredFields(Controls)) {}

/**
 * Both sets of permissions have the same type, so the compiler doesn't notice if they are swapped.
 */
export class ResultPermissionEntity extends record('ResultPermissionEntity', {
  groupId: string(),
  adminControlsEntity: nested(ControlsEntity),
  memberControlsEntity: nested(ControlsEntity),
}) {}

class GroupPermissionEntity extends record('GroupPermissionEntity', {
  success: integer(),
  checkAccess: boolean(),
  result: nested(ResultPermissionEntity),
}) {}

/** A colleague who can be invited to the group. */
export class UsersDetailEntity extends record('UsersDetailEntity', {
  ...requiredFields(EmployeeDetail),
  employeeStatus: integer().withDefault(-1),
}) {}

/**
 * Only `null` and `undefined` become an empty string. A value such as `'0'` is kept.
 */
export const toGroupListEntity = mapper(
  SearchViewAll,
  GroupListEntity,
  { pendingRequest: (reply) => reply.pendingRequest ?? '' },
  { isReplyRequired: true },
);

/**
 * The fields listed here stay at their defaults, so don't read them as facts about the group. For
 * example, `isArchive` doesn't tell whether a group from the menu is archived.
 */
export const toGroupListEntityFromMenu = mapper(GroupMenu, GroupListEntity, {
  description: keepDefault,
  groupType: keepDefault,
  userType: keepDefault,
  memberCount: keepDefault,
  pendingRequest: keepDefault,
  isArchive: keepDefault,
});

// If the response omits only the status, it becomes the string "null". If it omits the whole record, the
// status is empty.
export const toLinkedinInfo = mapper(Linkedin, LinkedinInfo, {
  status: (reply) => toText(reply.status) ?? 'null',
});

export const toIntegrationStatusInfo = mapper(IntegrationStatus, IntegrationStatusInfo, {
  // Follows the same rule as the status above: a missing value becomes the text `'null'`, not an
  // empty string.
  giphy: (reply) => toText(reply.giphy) ?? 'null',
  linkedin: (reply) => reply.linkedin,
});

export const toGroupDetailsEntity = mapper(GroupDetails, GroupDetailsEntity, {
  // Only the exact text `'true'` makes the user a member. Any other text and a missing value give
  // `false`.
  isMember: (reply) => reply.isMember === 'true',
  loggedInUserType: 'loggedinUserType',
  integrationStatus: (reply) => reply.integrationStatus,
});

/**
 * Nothing is converted here, so `isMember` and `isAdmin` stay strings. Use `isGroupMember` and
 * `isGroupAdmin` to read them.
 */
export const toGroupInfoDetailsEntity = mapper(GroupDetailsInfoData, GroupInfoDetailsEntity);

export const toGroupCreatedEntity = mapper(AddGroup, GroupCreatedEntity);

export const toGroupMemberDetailsEntity = mapper(UserDatum, GroupMemberDetailsEntity);

export const toGroupPendingRequestEntity = mapper(GetPendingRequest, GroupPendingRequestEntity);

export const toGroupPendingUserListEntity = mapper(RequestedUser, GroupPendingUserListEntity);

/**
 * The record's names end in `Entity` and the reply's don't, so pairing by name would miss both
 * fields.
 */
export const toResultPermissionEntity = mapper(ResultPermission, ResultPermissionEntity, {
  adminControlsEntity: 'adminControls',
  memberControlsEntity: 'memberControls',
});

export const toGroupPermissionEntity = mapper(MemberPermission, GroupPermissionEntity);

/**
 * If the reply has no status for a person, the default of the record applies, and -1 stays
 * distinguishable from a real status of 0.
 */
export const toUsersDetailEntity = mapper(EmployeeDetail, UsersDetailEntity);
