/*
 * Describes what the group queries and mutations send back, one reply class per operation. A reply
 * holds its payload below `data`, under a property whose key belongs to that operation, and the
 * nested records describe the payload from there inwards. The text given to a field is its key in
 * the response, so properties can be renamed freely but keys can't. The same key can have a
 * different type from one record to the next: `success` is text, a number or a boolean depending
 * on the operation, so a check has to fit the record it reads.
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
 * The inner `string()` has no key because it describes the items of the list, while
 * `enabled_post_types` is the key of the list itself.
 */
export class Linkedin extends record('Linkedin', {
  status: anyValue('status'),
  enabledPostTypes: list(string(), 'enabled_post_types'),
}) {}

export class IntegrationStatus extends record('IntegrationStatus', {
  giphy: anyValue('giphy'),
  linkedin: nested(Linkedin, 'linkedin'),
}) {}

/**
 * Shared by the two records below, so a flag added here is read for posts and for comments alike.
 */
const kindsOfPost = {
  post: boolean('post'),
  greetings: boolean('greetings'),
  appreciate: boolean('appreciate'),
};

export class PostType extends record('PostType', kindsOfPost) {}

export class CommentType extends record('CommentType', kindsOfPost) {}

/**
 * Flags come in three forms here: `isAdmin` is a boolean, `isMember` is text and `isArchive` is a
 * number that `mayPostIn` compares with 1. Text has to be converted before it is used as a
 * condition, because a non-empty string counts as true, even 'false'.
 */
export class GroupDetails extends record('GroupDetails', {
  groupId: string('group_id'),
  isAdmin: boolean('is_admin'),
  groupType: string('group_type'),
  groupName: shortText('group_name'),
  description: longText('description'),
  groupIcon: string('group_icon'),
  memberCount: integer('member_count'),
  isMember: string('is_member'),
  pendingRequest: string('pending_request'),
  loggedinUserType: string('loggedin_user_type'),
  canPost: boolean('can_post'),
  canComment: boolean('can_comment'),
  canPoll: boolean('can_poll'),
  integrationStatus: nested(IntegrationStatus, 'integration_status'),
  isArchive: integer('is_archive'),
  feedVisible: integer('feed_visible'),
  postType: nested(PostType, 'post_type'),
  commentType: nested(CommentType, 'comment_type'),
}) {}

/**
 * `success` is text here, so comparing it with `true` or 1 by `===` never matches.
 */
export class GetSpecificGroup extends record('GetSpecificGroup', {
  success: string('success'),
  groupDetails: nested(GroupDetails, 'group_details'),
}) {}

export class GroupDetailsData extends reply('GroupDetailsData', 'GetSpecificGroupData', {
  getSpecificGroup: nested(GetSpecificGroup, 'getSpecificGroup'),
}) {}

/** A group with its counters. */
export class GroupDetailsInfoData extends record('GroupDetailsInfoData', {
  groupId: string('group_id'),
  isAdmin: string('is_admin'),
  groupType: string('group_type'),
  groupName: shortText('group_name'),
  description: longText('description'),
  groupIcon: string('group_icon'),
  memberCount: integer('member_count'),
  isMember: string('is_member'),
  isArchive: integer('is_archive'),
  feedVisible: integer('feed_visible'),
  pendingRequest: string('pending_request'),
  adminCount: integer('admin_count'),
  requestCount: integer('request_count'),
  loggedinUserType: string('loggedin_user_type'),
}) {}

/**
 * Uses the key `group_details` like `GetSpecificGroup`, but with another record behind it. There
 * `is_admin` is a boolean, here it is text that `isGroupAdmin` compares with 'true', so the two
 * payloads can't be swapped.
 */
export class GetMobileSpecificGroup extends record('GetMobileSpecificGroup', {
  success: string('success'),
  message: string('message'),
  groupDetails: nested(GroupDetailsInfoData, 'group_details'),
}) {}

export class GroupResponseData extends reply('GroupResponseData', 'DataGroup', {
  getMobileSpecificGroup: nested(GetMobileSpecificGroup, 'getMobileSpecificGroup'),
}) {}

/**
 * The same three keys also stand directly in `GroupDetails`. Here they form a record of their own,
 * because `ResultPermission` needs them twice.
 */
export class Controls extends record('Controls', {
  canPost: boolean('can_post'),
  canComment: boolean('can_comment'),
  canPoll: boolean('can_poll'),
}) {}

/**
 * Holds one set of switches for admins and one for members. With `can_post` true in
 * `admin_controls` and false in `member_controls`, posting is open to admins but not to ordinary
 * members.
 */
export class ResultPermission extends record('ResultPermission', {
  groupId: string('group_id'),
  adminControls: nested(Controls, 'admin_controls'),
  memberControls: nested(Controls, 'member_controls'),
}) {}

/**
 * `success` and `check_access` are separate answers of different types, a number and a boolean, so
 * one can't stand in for the other.
 */
export class MemberPermission extends record('MemberPermission', {
  success: integer('success'),
  checkAccess: boolean('check_access'),
  result: nested(ResultPermission, 'result'),
}) {}

/**
 * The payload key is in snake case here, unlike `getSpecificGroup` and most others, and must stay
 * so to be found.
 */
export class GroupPermissionResponseData extends reply(
  'GroupPermissionResponseData',
  'DataPermission',
  {
    memberPermission: nested(MemberPermission, 'member_permission'),
  },
) {}

/** A group in a list. */
export class SearchViewAll extends record('SearchViewAll', {
  description: longText('description'),
  groupIcon: string('group_icon'),
  groupId: string('group_id'),
  groupName: shortText('group_name'),
  groupType: string('group_type'),
  userType: string('user_type'),
  memberCount: string('member_count'),
  pendingRequest: anyValue('pending_request'),
  isArchive: integer('is_archive'),
  newcount: integer('newcount'),
}) {}

/**
 * `createGroupAccess` belongs to the user and not to a group, so it stands beside the list and can
 * be read even when the list is empty. There is no `success` field to check.
 */
export class GroupListData extends reply('GroupListData', 'DataGroupList', {
  searchViewAll: list(SearchViewAll, 'searchViewAll'),
  createGroupAccess: boolean('createGroupAccess'),
}) {}

/**
 * Four of the fields of `SearchViewAll`, with the same keys and types. Code that needs the archive
 * state or the description has to use that record instead.
 */
export class GroupMenu extends record('GroupMenu', {
  groupIcon: string('group_icon'),
  groupId: string('group_id'),
  groupName: shortText('group_name'),
  newcount: integer('newcount'),
}) {}

/**
 * `result` is a list here, whereas in `MemberPermission` the same key holds a single object.
 */
export class DataGroupMenu extends record('DataGroupMenu', {
  success: string('success'),
  result: list(GroupMenu, 'result'),
}) {}

export class GroupMenuListData extends reply('GroupMenuListData', 'GroupMenuData', {
  group: nested(DataGroupMenu, 'group'),
}) {}

/** A member of a group. */
export class UserDatum extends record('UserDatum', {
  id: integer('id'),
  name: shortText('name'),
  email: string('email'),
  avathar: string('avathar'),
  isAdmin: integer('isAdmin'),
  type: string('type'),
}) {}

/**
 * `total_count` is sent separately from `user_data`, so don't assume that it equals the length of
 * the list. `adminRole` is in camel case between keys in snake case.
 */
export class GetAssociatedGroupMembers extends record('GetAssociatedGroupMembers', {
  success: string('success'),
  message: string('message'),
  totalCount: integer('total_count'),
  adminRole: string('adminRole'),
  userData: list(UserDatum, 'user_data'),
}) {}

export class GroupMembersResponseData extends reply('GroupMembersResponseData', 'DataGroupMember', {
  getAssociatedGroupMembers: nested(GetAssociatedGroupMembers, 'getAssociatedGroupMembers'),
}) {}

/** A person who can be added to the group. */
export class EmployeeDetail extends record('EmployeeDetail', {
  employeeUserId: integer('employee_user_id'),
  employeeFirstName: shortText('employee_first_name'),
  employeeLastName: shortText('employee_last_name'),
  employeeEmail: string('employee_email'),
  employeeStatus: integer('employee_status'),
  profileImageDp: string('profile_image_dp'),
}) {}

/**
 * `success` is a number here, while `GetAssociatedGroupMembers` has it as text.
 */
export class FetchEmployees extends record('FetchEmployees', {
  success: integer('success'),
  employeeDetails: list(EmployeeDetail, 'employee_details'),
}) {}

export class UsersNotInGroupData extends reply('UsersNotInGroupData', 'DataUsersGroup', {
  fetchEmployees: nested(FetchEmployees, 'fetchEmployees'),
}) {}

/**
 * Gives just the number of requests. The people behind them come with `ViewAllClosedGroupReq`.
 */
export class GetPendingRequest extends record('GetPendingRequest', {
  success: integer('success'),
  requestCount: integer('request_count'),
}) {}

export class GroupPendingRequestResponseData extends reply(
  'GroupPendingRequestResponseData',
  'DataGroupPendingRequest',
  {
    getPendingRequest: nested(GetPendingRequest, 'getPendingRequest'),
  },
) {}

/**
 * Matches the first four fields of `UserDatum`, without `isAdmin` and `type`. The key is spelled
 * `avathar` in both, and a different spelling would leave the picture empty.
 */
export class RequestedUser extends record('RequestedUser', {
  id: integer('id'),
  name: shortText('name'),
  email: string('email'),
  avathar: string('avathar'),
}) {}

export class ViewAllClosedGroupReq extends record('ViewAllClosedGroupReq', {
  success: string('success'),
  message: string('message'),
  reload: anyValue('reload'),
  requestedUsers: list(RequestedUser, 'requestedUsers'),
}) {}

export class GroupPendingUserListResponseData extends reply(
  'GroupPendingUserListResponseData',
  'DataGroupPendingUserList',
  {
    viewAllClosedGroupReq: nested(ViewAllClosedGroupReq, 'viewAllClosedGroupReq'),
  },
) {}

/**
 * Has the same fields as `UpdateGroup`, except that `success` is text here and a boolean there. A
 * shared check such as `success === true` would therefore treat every created group as failed.
 */
export class AddGroup extends record('AddGroup', {
  success: string('success'),
  message: string('message'),
  groupId: string('group_id'),
  groupName: shortText('group_name'),
  groupIcon: string('group_icon'),
  type: string('type'),
}) {}

export class GroupCreatedData extends reply('GroupCreatedData', 'DataGroupCreated', {
  addGroup: nested(AddGroup, 'addGroup'),
}) {}

export class UpdateGroup extends record('UpdateGroup', {
  success: boolean('success'),
  message: string('message'),
  groupId: string('group_id'),
  groupName: shortText('group_name'),
  groupIcon: string('group_icon'),
  type: string('type'),
}) {}

export class GroupUpdateResponseData extends reply('GroupUpdateResponseData', 'DataGroupUpdate', {
  updateGroup: nested(UpdateGroup, 'updateGroup'),
}) {}

/**
 * Carries no message, so a text for the user has to come from elsewhere.
 */
export class UpdateMemberSettings extends record('UpdateMemberSettings', {
  success: integer('success'),
}) {}

export class GroupSettingResponseData extends reply(
  'GroupSettingResponseData',
  'DataGroupSetting',
  {
    updateMemberSettings: nested(UpdateMemberSettings, 'updateMemberSettings'),
  },
) {}

export class GroupArchiveResponseData extends reply(
  'GroupArchiveResponseData',
  'DataGroupArchive',
  {
    groupArchival: nested(Outcome, 'groupArchival'),
  },
) {}

export class GroupJoinResponseData extends reply('GroupJoinResponseData', 'DataGroupJoin', {
  joinGroupReq: nested(Outcome, 'joinGroupReq'),
}) {}

export class LeaveGroupByOwn extends record('LeaveGroupByOwn', {
  success: string('success'),
  message: string('message'),
  lastMember: boolean('last_member'),
}) {}

/**
 * The key starts with a capital letter, although the property doesn't. Changing it to match the
 * property would leave the payload undefined.
 */
export class GroupLeaveResponseData extends reply('GroupLeaveResponseData', 'DataGroupLeave', {
  leaveGroupByOwn: nested(LeaveGroupByOwn, 'LeaveGroupByOwn'),
}) {}

/**
 * `addGoupMember` is spelled this way in the key too, so correcting the key would lose the
 * outcome.
 */
export class GroupAddMembersResponseData extends reply(
  'GroupAddMembersResponseData',
  'DataGroupAddMember',
  {
    addGoupMember: nested(Outcome, 'addGoupMember'),
  },
) {}

/**
 * One reply serves both decisions and declares no field of its own that tells them apart, so the
 * caller has to remember which one it sent.
 */
export class GroupApproveRejectResponseData extends reply(
  'GroupApproveRejectResponseData',
  'DataGroupApproveReject',
  {
    approveOrRejectGroupReqMade: nested(Outcome, 'approveOrRejectGroupReqMade'),
  },
) {}

export class GroupMakeAdminResponseData extends reply(
  'GroupMakeAdminResponseData',
  'DataGroupMakeAdmin',
  {
    makeAsAdmin: nested(Outcome, 'makeAsAdmin'),
  },
) {}

export class GroupRemoveAdminResponseData extends reply(
  'GroupRemoveAdminResponseData',
  'DataGroupRemoveAdmin',
  {
    revokeFromAdmin: nested(Outcome, 'revokeFromAdmin'),
  },
) {}

export class GroupRemoveMemberResponseData extends reply(
  'GroupRemoveMemberResponseData',
  'DataGroupRemoveMember',
  {
    removeMember: nested(Outcome, 'removeMember'),
  },
) {}
