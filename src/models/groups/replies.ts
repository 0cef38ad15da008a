import { Outcome } from '#/core/operations/outcome';
import { reply } from '#/core/operations/reply';
import { anything, integer, list, nested, prose, text, truth, words } from '#/core/records/fields';
import { record } from '#/core/records/record';

export class Linkedin extends record('Linkedin', {
  status: anything('status'),
  enabledPostTypes: list(text(), 'enabled_post_types'),
}) {}

export class IntegrationStatus extends record('IntegrationStatus', {
  giphy: anything('giphy'),
  linkedin: nested(Linkedin, 'linkedin'),
}) {}

const kindsOfPost = {
  post: truth('post'),
  greetings: truth('greetings'),
  appreciate: truth('appreciate'),
};

export class PostType extends record('PostType', kindsOfPost) {}

export class CommentType extends record('CommentType', kindsOfPost) {}

export class GroupDetails extends record('GroupDetails', {
  groupId: text('group_id'),
  isAdmin: truth('is_admin'),
  groupType: text('group_type'),
  groupName: words('group_name'),
  description: prose('description'),
  groupIcon: text('group_icon'),
  memberCount: integer('member_count'),
  isMember: text('is_member'),
  pendingRequest: text('pending_request'),
  loggedinUserType: text('loggedin_user_type'),
  canPost: truth('can_post'),
  canComment: truth('can_comment'),
  canPoll: truth('can_poll'),
  integrationStatus: nested(IntegrationStatus, 'integration_status'),
  isArchive: integer('is_archive'),
  feedVisible: integer('feed_visible'),
  postType: nested(PostType, 'post_type'),
  commentType: nested(CommentType, 'comment_type'),
}) {}

export class GetSpecificGroup extends record('GetSpecificGroup', {
  success: text('success'),
  groupDetails: nested(GroupDetails, 'group_details'),
}) {}

export class GroupDetailsData extends reply('GroupDetailsData', 'GetSpecificGroupData', {
  getSpecificGroup: nested(GetSpecificGroup, 'getSpecificGroup'),
}) {}

/** One group as the phone's screens ask for it. */
export class GroupDetailsInfoData extends record('GroupDetailsInfoData', {
  groupId: text('group_id'),
  isAdmin: text('is_admin'),
  groupType: text('group_type'),
  groupName: words('group_name'),
  description: prose('description'),
  groupIcon: text('group_icon'),
  memberCount: integer('member_count'),
  isMember: text('is_member'),
  isArchive: integer('is_archive'),
  feedVisible: integer('feed_visible'),
  pendingRequest: text('pending_request'),
  adminCount: integer('admin_count'),
  requestCount: integer('request_count'),
  loggedinUserType: text('loggedin_user_type'),
}) {}

export class GetMobileSpecificGroup extends record('GetMobileSpecificGroup', {
  success: text('success'),
  message: text('message'),
  groupDetails: nested(GroupDetailsInfoData, 'group_details'),
}) {}

export class GroupResponseData extends reply('GroupResponseData', 'DataGroup', {
  getMobileSpecificGroup: nested(GetMobileSpecificGroup, 'getMobileSpecificGroup'),
}) {}

/** What the admins, or the other members, of a group may do. */
export class Controls extends record('Controls', {
  canPost: truth('can_post'),
  canComment: truth('can_comment'),
  canPoll: truth('can_poll'),
}) {}

export class ResultPermission extends record('ResultPermission', {
  groupId: text('group_id'),
  adminControls: nested(Controls, 'admin_controls'),
  memberControls: nested(Controls, 'member_controls'),
}) {}

export class MemberPermission extends record('MemberPermission', {
  success: integer('success'),
  checkAccess: truth('check_access'),
  result: nested(ResultPermission, 'result'),
}) {}

export class GroupPermissionResponseData extends reply(
  'GroupPermissionResponseData',
  'DataPermission',
  {
    memberPermission: nested(MemberPermission, 'member_permission'),
  },
) {}

/** One group of a list. */
export class SearchViewAll extends record('SearchViewAll', {
  description: prose('description'),
  groupIcon: text('group_icon'),
  groupId: text('group_id'),
  groupName: words('group_name'),
  groupType: text('group_type'),
  userType: text('user_type'),
  memberCount: text('member_count'),
  pendingRequest: anything('pending_request'),
  isArchive: integer('is_archive'),
  newcount: integer('newcount'),
}) {}

export class GroupListData extends reply('GroupListData', 'DataGroupList', {
  searchViewAll: list(SearchViewAll, 'searchViewAll'),
  createGroupAccess: truth('createGroupAccess'),
}) {}

export class GroupMenu extends record('GroupMenu', {
  groupIcon: text('group_icon'),
  groupId: text('group_id'),
  groupName: words('group_name'),
  newcount: integer('newcount'),
}) {}

export class DataGroupMenu extends record('DataGroupMenu', {
  success: text('success'),
  result: list(GroupMenu, 'result'),
}) {}

export class GroupMenuListData extends reply('GroupMenuListData', 'GroupMenuData', {
  group: nested(DataGroupMenu, 'group'),
}) {}

/** One member of a group. */
export class UserDatum extends record('UserDatum', {
  id: integer('id'),
  name: words('name'),
  email: text('email'),
  avathar: text('avathar'),
  isAdmin: integer('isAdmin'),
  type: text('type'),
}) {}

export class GetAssociatedGroupMembers extends record('GetAssociatedGroupMembers', {
  success: text('success'),
  message: text('message'),
  totalCount: integer('total_count'),
  adminRole: text('adminRole'),
  userData: list(UserDatum, 'user_data'),
}) {}

export class GroupMembersResponseData extends reply('GroupMembersResponseData', 'DataGroupMember', {
  getAssociatedGroupMembers: nested(GetAssociatedGroupMembers, 'getAssociatedGroupMembers'),
}) {}

/** One person who may still be added to the group. */
export class EmployeeDetail extends record('EmployeeDetail', {
  employeeUserId: integer('employee_user_id'),
  employeeFirstName: words('employee_first_name'),
  employeeLastName: words('employee_last_name'),
  employeeEmail: text('employee_email'),
  employeeStatus: integer('employee_status'),
  profileImageDp: text('profile_image_dp'),
}) {}

export class FetchEmployees extends record('FetchEmployees', {
  success: integer('success'),
  employeeDetails: list(EmployeeDetail, 'employee_details'),
}) {}

export class UsersNotInGroupData extends reply('UsersNotInGroupData', 'DataUsersGroup', {
  fetchEmployees: nested(FetchEmployees, 'fetchEmployees'),
}) {}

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

/** One person who asks to join. */
export class RequestedUser extends record('RequestedUser', {
  id: integer('id'),
  name: words('name'),
  email: text('email'),
  avathar: text('avathar'),
}) {}

export class ViewAllClosedGroupReq extends record('ViewAllClosedGroupReq', {
  success: text('success'),
  message: text('message'),
  reload: anything('reload'),
  requestedUsers: list(RequestedUser, 'requestedUsers'),
}) {}

export class GroupPendingUserListResponseData extends reply(
  'GroupPendingUserListResponseData',
  'DataGroupPendingUserList',
  {
    viewAllClosedGroupReq: nested(ViewAllClosedGroupReq, 'viewAllClosedGroupReq'),
  },
) {}

export class AddGroup extends record('AddGroup', {
  success: text('success'),
  message: text('message'),
  groupId: text('group_id'),
  groupName: words('group_name'),
  groupIcon: text('group_icon'),
  type: text('type'),
}) {}

export class GroupCreatedData extends reply('GroupCreatedData', 'DataGroupCreated', {
  addGroup: nested(AddGroup, 'addGroup'),
}) {}

export class UpdateGroup extends record('UpdateGroup', {
  success: truth('success'),
  message: text('message'),
  groupId: text('group_id'),
  groupName: words('group_name'),
  groupIcon: text('group_icon'),
  type: text('type'),
}) {}

export class GroupUpdateResponseData extends reply('GroupUpdateResponseData', 'DataGroupUpdate', {
  updateGroup: nested(UpdateGroup, 'updateGroup'),
}) {}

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
  success: text('success'),
  message: text('message'),
  lastMember: truth('last_member'),
}) {}

export class GroupLeaveResponseData extends reply('GroupLeaveResponseData', 'DataGroupLeave', {
  leaveGroupByOwn: nested(LeaveGroupByOwn, 'LeaveGroupByOwn'),
}) {}

export class GroupAddMembersResponseData extends reply(
  'GroupAddMembersResponseData',
  'DataGroupAddMember',
  {
    addGoupMember: nested(Outcome, 'addGoupMember'),
  },
) {}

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
