/*
 * Defines the requests about groups: lists, single groups, members, requests to join, and the
 * changes to them. A query builds its variables from the caller's argument, picks the needed part
 * of the reply and passes it to a mapper from `records`. Mutations can also name what to refetch,
 * after success with `publishUpdates` and after a refusal by the backend with `onRejected`. These
 * refetches go through the shared channels `groupUpdates`, `memberUpdates` and `postUpdates`.
 */
import {
  getReplyData,
  getReplyField,
  mutation,
  pagedQuery,
  query,
  required,
} from '#/core/operations/operation';
import { explicitRejectionIn, rejectionIn } from '#/core/operations/rejection';
import { requireContent } from '#/core/operations/requireContent';
import { postUpdates } from '#/models/feed/postUpdates';
import { groupUpdates } from './groupUpdates';
import { memberUpdates } from './memberUpdates';
import {
  type GroupCreatedEntity,
  toGroupCreatedEntity,
  toGroupDetailsEntity,
  toGroupInfoDetailsEntity,
  toGroupListEntity,
  toGroupListEntityFromMenu,
  toGroupMemberDetailsEntity,
  toGroupPendingRequestEntity,
  toGroupPendingUserListEntity,
  toGroupPermissionEntity,
  toUsersDetailEntity,
} from './records';
import {
  GroupAddMembersResponseData,
  GroupApproveRejectResponseData,
  GroupArchiveResponseData,
  GroupCreatedData,
  GroupDetailsData,
  GroupJoinResponseData,
  GroupLeaveResponseData,
  GroupListData,
  GroupMakeAdminResponseData,
  GroupMembersResponseData,
  GroupMenuListData,
  GroupPendingRequestResponseData,
  GroupPendingUserListResponseData,
  GroupPermissionResponseData,
  GroupRemoveAdminResponseData,
  GroupRemoveMemberResponseData,
  GroupResponseData,
  GroupSettingResponseData,
  GroupUpdateResponseData,
  UsersNotInGroupData,
} from './replies';

/** Loads the groups that the user has joined, or those that they can join. */
export const searchGroups = pagedQuery({
  tag: 'group',
  query: 'feed.query.search_viewall_query',
  // Limit and offset aren't set here, so the paging of `pagedQuery` applies. `fetchGroupMembers`
  // shows how to replace it.
  variables: ({ joined, searchTerm }: { joined: boolean; searchTerm: string }) => ({
    search_term: searchTerm,
    search_type: joined ? 'joined' : 'to_join',
  }),
  reply: GroupListData,
  result: (reply) => toGroupListEntity.list(getReplyData(reply)?.searchViewAll),
});

/**
 * Loads whether the user may create groups. Every list of groups contains this, so an empty list is enough.
 */
export const fetchCreateGroupAccess = query({
  tag: 'group',
  query: 'feed.query.search_viewall_query',
  // This is the query of `searchGroups`, so it takes the same variables. The limit of 0 is what
  // keeps the list empty.
  variables: () => ({ search_term: '', limit: 0, offset: 0, search_type: 'joined' }),
  reply: GroupListData,
  // If the reply, its data or the field is missing, the user counts as not allowed to create
  // groups.
  result: (reply) => ({ createGroupAccess: reply?.data?.createGroupAccess ?? false }),
});

/** Loads the user's groups for the group switcher. */
export const fetchGroupMenuList = query({
  tag: 'accessRole',
  query: 'menu.query.group_menu_list',
  // Requests at most six groups. As this isn't a paged query, the switcher gets no further ones
  // from here.
  variables: () => ({ limit: 6, offset: 0 }),
  reply: GroupMenuListData,
  // These groups have fewer fields than those of `searchGroups`, so they need a mapper of their
  // own, which leaves the others at their defaults.
  result: (reply) => toGroupListEntityFromMenu.list(reply?.data?.group?.result),
});

/** Loads a group with the user's permissions there. An empty id returns the default group. */
export const fetchGroupDetails = query({
  tag: 'group',
  query: 'feed.query.group_query',
  variables: (groupId: string) => ({ group_id: groupId }),
  reply: GroupDetailsData,
  result: (reply) => toGroupDetailsEntity(reply?.data?.getSpecificGroup?.groupDetails),
});

/** Like `fetchGroupDetails`, but throws if the response is empty, instead of returning no permissions. */
export const fetchGroupRights = requireContent(fetchGroupDetails);

/** Loads a group with its counters and the user's role. */
export const fetchGroup = requireContent(
  query({
    tag: 'group',
    query: 'feed.query_mobile.get_groups_mobile',
    variables: (groupId: string) => ({ group_id: groupId }),
    reply: GroupResponseData,
    // Two kinds of missing content are kept apart. If the whole group is missing, the mapper gets
    // that empty value, and `requireContent` deals with the result. If the group is there without
    // its details, `required` handles it and gets the name of the missing key.
    result: (reply) => {
      const group = getReplyField(reply, 'getMobileSpecificGroup');
      return toGroupInfoDetailsEntity(group && required(group.groupDetails, 'group_details'));
    },
  }),
);

/**
 * Loads what admins and other members may do in the group, which are the settings that
 * `updateMemberSettings` changes. The user's own permissions come from `fetchGroupDetails`.
 */
export const fetchMemberPermission = query({
  tag: 'group',
  query: 'feed.query.member_permission',
  variables: (groupId: string) => ({ group_id: groupId }),
  reply: GroupPermissionResponseData,
  result: (reply) => toGroupPermissionEntity(getReplyData(reply)?.memberPermission),
});

/**
 * Argument types that extend this one can be passed to `refetchGroup` or `publishNewMembers`
 * unchanged. Mutations that take only the id as a string need `publishMembershipChange` or a
 * function of their own.
 */
interface GroupVariables {
  readonly groupId: string;
}

/**
 * Refetches the group after an admin has changed it. After a rejection, the user may no longer be an admin.
 */
const refetchGroup = ({ groupId }: GroupVariables) => groupUpdates.reload(groupId);

/**
 * All four settings are sent on each change, so the caller must also pass the current values of
 * those that the admin didn't touch.
 */
interface MemberSettings extends GroupVariables {
  readonly adminControlPost: boolean;
  readonly adminControlComment: boolean;
  readonly memberControlPost: boolean;
  readonly memberControlComment: boolean;
}

const allPostKinds = { post: true, greetings: true, appreciate: true };

/**
 * Only the two booleans vary. The kinds are sent as `true` even if posting is off:
 * `permissionControls(false, true)` contains `can_post: false` together with a `post_type` in
 * which all three kinds are `true`.
 */
const permissionControls = (canPost: boolean, canComment: boolean) => ({
  can_post: canPost,
  post_type: allPostKinds,
  can_comment: canComment,
  comment_type: allPostKinds,
});

export const updateMemberSettings = mutation({
  tag: 'group',
  query: 'feed.mutation.updateMemberSettings',
  // `updateData` is a JSON string rather than an object, and the group's id is needed both inside
  // and next to it.
  variables: ({ groupId, ...permissions }: MemberSettings) => ({
    group_id: groupId,
    updateData: JSON.stringify({
      group_id: groupId,
      admin_controls: permissionControls(
        permissions.adminControlPost,
        permissions.adminControlComment,
      ),
      member_controls: permissionControls(
        permissions.memberControlPost,
        permissions.memberControlComment,
      ),
    }),
  }),
  reply: GroupSettingResponseData,
  publishUpdates: refetchGroup,
  onRejected: refetchGroup,
});

/** Refetches a group and its posts. Joining or leaving changes what the user may read and do there. */
export function publishMembershipChange(groupId: string): void {
  groupUpdates.reload(groupId);
  postUpdates.reload(groupId);
}

/**
 * The argument is the id itself, so `publishMembershipChange` can serve as the handler directly.
 * It also runs after a rejection, since the membership may then differ from what the screen shows.
 */
export const joinGroup = mutation({
  tag: 'group',
  query: 'feed.mutation.join_group_query',
  variables: (groupId: string) => ({ join_data: { group_id: groupId } }),
  reply: GroupJoinResponseData,
  rejection: explicitRejectionIn,
  publishUpdates: publishMembershipChange,
  onRejected: publishMembershipChange,
});

/**
 * `isIdempotent` states that sending the request twice has the same effect as sending it once.
 * `joinGroup` and `leaveGroup` don't claim this.
 */
export const archiveGroup = mutation({
  isIdempotent: true,
  tag: 'group',
  query: 'feed.query.group_query_archival',
  variables: (groupId: string) => ({ group_id: groupId }),
  reply: GroupArchiveResponseData,
  // The arrow function keeps `reload` a call on `groupUpdates`. Passing the bare method would
  // separate it from its object.
  publishUpdates: (groupId) => groupUpdates.reload(groupId),
  onRejected: (groupId) => groupUpdates.reload(groupId),
});

export const leaveGroup = mutation({
  tag: 'group',
  query: 'feed.mutation.leave_from_group_query',
  // The id is wrapped in an object whose key has the same name. `fetchPendingUsers` needs this
  // too, but `archiveGroup` sends the plain id.
  variables: (groupId: string) => ({ group_id: { group_id: groupId } }),
  reply: GroupLeaveResponseData,
  publishUpdates: publishMembershipChange,
  onRejected: publishMembershipChange,
});

export const fetchGroupMembers = pagedQuery({
  tag: 'group',
  query: 'feed.mutation.group_query',
  variables: (groupId: string) => ({ add_group_info: { group_id: groupId } }),
  // Sets the page size to 20 and passes the offset on unchanged. The first page, with offset 0,
  // contains up to 20 members.
  pagingVariables: ({ offset }) => ({ limit: 20, offset }),
  reply: GroupMembersResponseData,
  // As in `fetchGroup`, a missing `getAssociatedGroupMembers` goes to the mapper as it is, while
  // an existing one without `user_data` is left to `required`.
  result: (reply) => {
    const members = getReplyField(reply, 'getAssociatedGroupMembers');
    return toGroupMemberDetailsEntity.list(members && required(members.userData, 'user_data'));
  },
});

/** Refetches the group and its members. A person was added, or a request to join was approved or rejected. */
export function publishNewMembers({ groupId }: GroupVariables): void {
  groupUpdates.reload(groupId);
  memberUpdates.reload(groupId);
}

interface Member extends GroupVariables {
  readonly memberId: string;
}

/**
 * Nothing is published after success, so this mutation alone doesn't refresh the member's role on
 * the screen. Only a rejection refetches the group.
 */
export const makeAdmin = mutation({
  isIdempotent: true,
  tag: 'group',
  query: 'feed.mutation.make_admin_query',
  variables: ({ groupId, memberId }: Member) => ({
    post_data: { group_id: groupId, member_id: memberId },
  }),
  reply: GroupMakeAdminResponseData,
  rejection: explicitRejectionIn,
  onRejected: refetchGroup,
});

/**
 * The backend expects the member's id as `admin_id` here, not as `member_id` like in `makeAdmin`.
 */
export const revokeAdmin = mutation({
  isIdempotent: true,
  tag: 'group',
  query: 'feed.mutation.remove_from_admin_query',
  variables: ({ groupId, memberId }: Member) => ({
    revoke_data: { group_id: groupId, admin_id: memberId },
  }),
  reply: GroupRemoveAdminResponseData,
  rejection: explicitRejectionIn,
  onRejected: refetchGroup,
});

/**
 * Refetches the group but not its list of members, unlike `publishNewMembers`. A page that shows
 * the list has to take the person out by other means.
 */
export const removeMember = mutation({
  tag: 'group',
  query: 'feed.mutation.make_remove_group_query',
  variables: ({ groupId, memberId }: Member) => ({
    remove_data: { group_id: groupId, member_id: memberId },
  }),
  reply: GroupRemoveMemberResponseData,
  publishUpdates: refetchGroup,
  onRejected: refetchGroup,
});

export const searchEmployeesToInvite = query({
  tag: 'consumer',
  query: 'feed.query.search_tags_query',
  // The excluded ids become part of a text filter: 3 and 7 give `employee_user_id=[3, 7]`, and an
  // empty list gives `employee_user_id=[]`. Only one request with up to 500 people is made, so
  // with more matches the user has to narrow the search term.
  variables: (search: { searchTerm: string; excludedIds: readonly (string | number)[] }) => ({
    search_term: search.searchTerm,
    limit: 500,
    offset: 0,
    not_in_search_option: `employee_user_id=[${search.excludedIds.join(', ')}]`,
  }),
  reply: UsersNotInGroupData,
  result: (reply) =>
    toUsersDetailEntity.list(getReplyField(reply, 'fetchEmployees')?.employeeDetails),
});

export const addMembers = mutation({
  isIdempotent: true,
  tag: 'group',
  query: 'feed.mutation.update_group_query',
  // `groupMembers` is already a string and is sent unchanged, so the caller must encode the list
  // of people.
  variables: ({ groupId, groupMembers }: { groupId: string; groupMembers: string }) => ({
    add_group_member: { group_id: groupId, group_members: groupMembers },
  }),
  reply: GroupAddMembersResponseData,
  publishUpdates: publishNewMembers,
  onRejected: refetchGroup,
});

/** Loads the number of open requests to join a closed group. */
export const fetchPendingRequests = query({
  tag: 'feed_mobile',
  query: 'feed_mobile.query.getPendingRequestQuery',
  variables: (groupId: string) => ({ group_id: groupId }),
  reply: GroupPendingRequestResponseData,
  result: (reply) => toGroupPendingRequestEntity(getReplyData(reply)?.getPendingRequest),
});

/** Loads the people who have requested to join a closed group. */
export const fetchPendingUsers = query({
  tag: 'group',
  query: 'feed.mutation.group_get_req_list',
  variables: (groupId: string) => ({ group_id: { group_id: groupId } }),
  reply: GroupPendingUserListResponseData,
  result: (reply) =>
    toGroupPendingUserListEntity.list(
      getReplyField(reply, 'viewAllClosedGroupReq')?.requestedUsers,
    ),
});

interface Decision extends GroupVariables {
  readonly userId: string;
  readonly action: 'approve' | 'reject';
}

/**
 * `onRejected` means that the backend refused the operation. Turning a person down with the action
 * `'reject'` is a success and runs `publishUpdates`. Both refetch the group and its members, as
 * another admin may have decided first.
 */
export const approveOrRejectRequest = mutation({
  tag: 'group',
  query: 'feed.mutation.action_group_query',
  variables: ({ groupId, userId, action }: Decision) => ({
    requested_users: { group_id: groupId, user_id: userId, action },
  }),
  reply: GroupApproveRejectResponseData,
  rejection: explicitRejectionIn,
  publishUpdates: publishNewMembers,
  onRejected: publishNewMembers,
});

interface GroupForm {
  readonly groupName: string;
  readonly description: string;
  readonly groupType: string;
  /** Whether people outside the group can see its posts. */
  readonly feedVisible: boolean;
}

/**
 * The backend uses shorter keys for the type and description, and a number for the visibility:
 * `true` becomes 1 and `false` becomes 0. The group's id isn't included, so updates have to add
 * it.
 */
const groupFormVariables = ({ groupName, groupType, description, feedVisible }: GroupForm) => ({
  group_name: groupName,
  type: groupType,
  desc: description,
  feed_visible: Number(feedVisible),
});

/**
 * The common part of both ways to create a group. They differ only in where the icon comes from.
 */
const createGroupOperation = {
  tag: 'group',
  query: 'feed.mutation.create_group_query',
  reply: GroupCreatedData,
  result: (reply: GroupCreatedData | undefined) => toGroupCreatedEntity(reply?.data?.addGroup),
  // The id decides. A reply with a group id counts as success whatever else it says, and only
  // without one does `rejectionIn` examine the record.
  rejection: (createdGroup: GroupCreatedEntity) =>
    createdGroup.groupId ? undefined : rejectionIn(createdGroup),
  // There is no id to pass, because the handler ignores its arguments and the group has only just
  // been created.
  publishUpdates: () => groupUpdates.reload(),
};

/**
 * For an icon that already has a value to send, such as the URL of a built-in one.
 */
export const createGroup = mutation({
  ...createGroupOperation,
  variables: (form: GroupForm & { groupIcon: string }) => ({
    add_data: { ...groupFormVariables(form), group_icon: form.groupIcon },
  }),
});

/**
 * For an icon that is uploaded with the request. `group_icon` is therefore missing from the
 * variables.
 */
export const createGroupWithIcon = mutation({
  ...createGroupOperation,
  uploadFolder: 'groups',
  variables: (form: GroupForm) => ({ add_data: groupFormVariables(form) }),
});

/**
 * `refetchGroup` receives the whole form here, which works because `GroupChange` includes
 * `groupId`.
 */
const updateGroupOperation = {
  tag: 'group',
  query: 'feed.mutation.update_query_query',
  reply: GroupUpdateResponseData,
  publishUpdates: refetchGroup,
  onRejected: refetchGroup,
};

type GroupChange = GroupForm & GroupVariables;

export const updateGroup = mutation({
  ...updateGroupOperation,
  variables: (form: GroupChange & { groupIcon: string }) => ({
    update_data: {
      ...groupFormVariables(form),
      group_id: form.groupId,
      group_icon: form.groupIcon,
    },
  }),
});

/** Updates a group with an uploaded icon. Without a new file, the icon doesn't change. */
export const updateGroupWithIcon = mutation({
  ...updateGroupOperation,
  uploadFolder: 'groups',
  variables: (form: GroupChange) => ({
    update_data: { ...groupFormVariables(form), group_id: form.groupId },
  }),
});
