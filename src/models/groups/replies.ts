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

export class GetSpecificGroupData extends record('GetSpecificGroupData', {
  getSpecificGroup: nested(GetSpecificGroup, 'getSpecificGroup'),
}) {}

export class GroupDetailsData extends record('GroupDetailsData', {
  data: nested(GetSpecificGroupData, 'data'),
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

export class DataGroup extends record('DataGroup', {
  getMobileSpecificGroup: nested(GetMobileSpecificGroup, 'getMobileSpecificGroup'),
}) {}

export class GroupResponseData extends record('GroupResponseData', {
  data: nested(DataGroup, 'data'),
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

export class DataPermission extends record('DataPermission', {
  memberPermission: nested(MemberPermission, 'member_permission'),
}) {}

export class GroupPermissionResponseData extends record('GroupPermissionResponseData', {
  data: nested(DataPermission, 'data'),
}) {}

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

export class DataGroupList extends record('DataGroupList', {
  searchViewAll: list(SearchViewAll, 'searchViewAll'),
  createGroupAccess: truth('createGroupAccess'),
}) {}

export class GroupListData extends record('GroupListData', {
  data: nested(DataGroupList, 'data'),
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

export class GroupMenuData extends record('GroupMenuData', {
  group: nested(DataGroupMenu, 'group'),
}) {}

export class GroupMenuListData extends record('GroupMenuListData', {
  data: nested(GroupMenuData, 'data'),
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

export class DataGroupMember extends record('DataGroupMember', {
  getAssociatedGroupMembers: nested(GetAssociatedGroupMembers, 'getAssociatedGroupMembers'),
}) {}

export class GroupMembersResponseData extends record('GroupMembersResponseData', {
  data: nested(DataGroupMember, 'data'),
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

export class DataUsersGroup extends record('DataUsersGroup', {
  fetchEmployees: nested(FetchEmployees, 'fetchEmployees'),
}) {}

export class UsersNotInGroupData extends record('UsersNotInGroupData', {
  data: nested(DataUsersGroup, 'data'),
}) {}

export class GetPendingRequest extends record('GetPendingRequest', {
  success: integer('success'),
  requestCount: integer('request_count'),
}) {}

export class DataGroupPendingRequest extends record('DataGroupPendingRequest', {
  getPendingRequest: nested(GetPendingRequest, 'getPendingRequest'),
}) {}

export class GroupPendingRequestResponseData extends record('GroupPendingRequestResponseData', {
  data: nested(DataGroupPendingRequest, 'data'),
}) {}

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

export class DataGroupPendingUserList extends record('DataGroupPendingUserList', {
  viewAllClosedGroupReq: nested(ViewAllClosedGroupReq, 'viewAllClosedGroupReq'),
}) {}

export class GroupPendingUserListResponseData extends record('GroupPendingUserListResponseData', {
  data: nested(DataGroupPendingUserList, 'data'),
}) {}

export class AddGroup extends record('AddGroup', {
  success: text('success'),
  message: text('message'),
  groupId: text('group_id'),
  groupName: words('group_name'),
  groupIcon: text('group_icon'),
  type: text('type'),
}) {}

export class DataGroupCreated extends record('DataGroupCreated', {
  addGroup: nested(AddGroup, 'addGroup'),
}) {}

export class GroupCreatedData extends record('GroupCreatedData', {
  data: nested(DataGroupCreated, 'data'),
}) {}

export class UpdateGroup extends record('UpdateGroup', {
  success: truth('success'),
  message: text('message'),
  groupId: text('group_id'),
  groupName: words('group_name'),
  groupIcon: text('group_icon'),
  type: text('type'),
}) {}

export class DataGroupUpdate extends record('DataGroupUpdate', {
  updateGroup: nested(UpdateGroup, 'updateGroup'),
}) {}

export class GroupUpdateResponseData extends record('GroupUpdateResponseData', {
  data: nested(DataGroupUpdate, 'data'),
}) {}

export class UpdateMemberSettings extends record('UpdateMemberSettings', {
  success: integer('success'),
}) {}

export class DataGroupSetting extends record('DataGroupSetting', {
  updateMemberSettings: nested(UpdateMemberSettings, 'updateMemberSettings'),
}) {}

export class GroupSettingResponseData extends record('GroupSettingResponseData', {
  data: nested(DataGroupSetting, 'data'),
}) {}

export class GroupArchival extends record('GroupArchival', {
  success: integer('success'),
  message: text('message'),
}) {}

export class DataGroupArchive extends record('DataGroupArchive', {
  groupArchival: nested(GroupArchival, 'groupArchival'),
}) {}

export class GroupArchiveResponseData extends record('GroupArchiveResponseData', {
  data: nested(DataGroupArchive, 'data'),
}) {}

const outcome = {
  success: text('success'),
  message: text('message'),
};

export class JoinGroupReq extends record('JoinGroupReq', outcome) {}

export class DataGroupJoin extends record('DataGroupJoin', {
  joinGroupReq: nested(JoinGroupReq, 'joinGroupReq'),
}) {}

export class GroupJoinResponseData extends record('GroupJoinResponseData', {
  data: nested(DataGroupJoin, 'data'),
}) {}

export class LeaveGroupByOwn extends record('LeaveGroupByOwn', {
  success: text('success'),
  message: text('message'),
  lastMember: truth('last_member'),
}) {}

export class DataGroupLeave extends record('DataGroupLeave', {
  leaveGroupByOwn: nested(LeaveGroupByOwn, 'LeaveGroupByOwn'),
}) {}

export class GroupLeaveResponseData extends record('GroupLeaveResponseData', {
  data: nested(DataGroupLeave, 'data'),
}) {}

export class AddGoupMember extends record('AddGoupMember', outcome) {}

export class DataGroupAddMember extends record('DataGroupAddMember', {
  addGoupMember: nested(AddGoupMember, 'addGoupMember'),
}) {}

export class GroupAddMembersResponseData extends record('GroupAddMembersResponseData', {
  data: nested(DataGroupAddMember, 'data'),
}) {}

export class ApproveOrRejectGroupReqMade extends record('ApproveOrRejectGroupReqMade', outcome) {}

export class DataGroupApproveReject extends record('DataGroupApproveReject', {
  approveOrRejectGroupReqMade: nested(ApproveOrRejectGroupReqMade, 'approveOrRejectGroupReqMade'),
}) {}

export class GroupApproveRejectResponseData extends record('GroupApproveRejectResponseData', {
  data: nested(DataGroupApproveReject, 'data'),
}) {}

export class MakeAsAdmin extends record('MakeAsAdmin', outcome) {}

export class DataGroupMakeAdmin extends record('DataGroupMakeAdmin', {
  makeAsAdmin: nested(MakeAsAdmin, 'makeAsAdmin'),
}) {}

export class GroupMakeAdminResponseData extends record('GroupMakeAdminResponseData', {
  data: nested(DataGroupMakeAdmin, 'data'),
}) {}

export class RevokeFromAdmin extends record('RevokeFromAdmin', outcome) {}

export class DataGroupRemoveAdmin extends record('DataGroupRemoveAdmin', {
  revokeFromAdmin: nested(RevokeFromAdmin, 'revokeFromAdmin'),
}) {}

export class GroupRemoveAdminResponseData extends record('GroupRemoveAdminResponseData', {
  data: nested(DataGroupRemoveAdmin, 'data'),
}) {}

export class RemoveMember extends record('RemoveMember', outcome) {}

export class DataGroupRemoveMember extends record('DataGroupRemoveMember', {
  removeMember: nested(RemoveMember, 'removeMember'),
}) {}

export class GroupRemoveMemberResponseData extends record('GroupRemoveMemberResponseData', {
  data: nested(DataGroupRemoveMember, 'data'),
}) {}
