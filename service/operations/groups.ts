/*
 * Answers requests about groups as a whole: searching and listing them, showing details and
 * rights, changing rights, joining, leaving and archiving. Reading handlers look up groups of the
 * context's company and shape them with the helpers from the replies folder. Changing handlers do
 * their work inside runWithOutcome and build the reply from its outcome. Changing rights and
 * archiving go through a GroupAdmin made for the current user, whereas joining and leaving act on
 * the group and user directly.
 */
import {
  GroupArchiveResponseData,
  GroupDetailsData,
  GroupJoinResponseData,
  GroupLeaveResponseData,
  GroupListData,
  GroupMenuListData,
  GroupPermissionResponseData,
  GroupResponseData,
  GroupSettingResponseData,
} from '#/models/groups/replies';
import { createReply } from '../api/create-reply';
import { findGroup, withTextSuccess } from '../api/find-group';
import type { OperationTable } from '../api/operation';
import { runWithOutcome } from '../api/outcome';
import { getMap, getPage, getText, type Variables } from '../api/variables';
import type { Rights } from '../company/groups/group';
import { GroupAdmin } from '../company/groups/group-admin';
import { canCreateGroups } from '../company/groups/group-form';
import { groups } from '../company/groups/groups';
import { isAdmin, isMember, joinGroup, leaveGroup } from '../company/groups/membership';
import { groupDetails, groupEntry, groupInfo, groupMenuEntry } from '../replies/groups';

export const operations: OperationTable = {
  /** Returns either the user's groups or those that the user can join. */
  'feed.query.search_viewall_query': (variables, context) => {
    const { company, user } = context;
    // A search text of only spaces is trimmed to nothing, which every name includes, so it filters
    // out no group.
    const searchText = getText(variables, 'search_term').trim().toLowerCase();
    // Any search_type other than 'joined' asks for the groups that the user is not in.
    const isJoined = getText(variables, 'search_type') === 'joined';
    // Membership has to equal the requested side. Archived groups stay visible to their members
    // but are not offered to others: an archived group the user belongs to appears under 'joined'
    // and nowhere else.
    const matches = groups(company).all.filter(
      (group) =>
        isMember(group, user) === isJoined &&
        (isJoined || !group.isArchived) &&
        group.name.toLowerCase().includes(searchText),
    );
    return createReply(GroupListData, {
      searchViewAll: getPage(matches, variables).map((group) => groupEntry(group, context)),
      createGroupAccess: canCreateGroups(user),
    });
  },

  'menu.query.group_menu_list': (variables, context) => {
    const mine = groups(context.company).listFor(context.user);
    const result = getPage(mine, variables).map((group) => groupMenuEntry(group, context));
    return createReply(GroupMenuListData, { group: { success: '1', result } });
  },

  'feed.query.group_query': (variables, context) => {
    // This uses find instead of findGroup because a missing group has its own answer here: success
    // '0' without details.
    const group = groups(context.company).find(getText(variables, 'group_id'));
    return createReply(GroupDetailsData, {
      getSpecificGroup: {
        success: group ? '1' : '0',
        groupDetails: group && groupDetails(group, context),
      },
    });
  },

  'feed.query_mobile.get_groups_mobile': (variables, context) => {
    const details = groupInfo(findGroup(variables, context), context);
    return createReply(GroupResponseData, {
      getMobileSpecificGroup: { success: '1', groupDetails: details },
    });
  },

  'feed.query.member_permission': (variables, context) => {
    const group = findGroup(variables, context);
    const { admins, members } = group.rights;
    // Rights has no separate flag for polls, so whoever may post may also poll. With canPost true
    // and canComment false, canPoll is true.
    const controls = (rights: Rights) => ({ ...rights, canPoll: rights.canPost });
    return createReply(GroupPermissionResponseData, {
      memberPermission: {
        success: 1,
        checkAccess: isAdmin(group, context.user),
        result: {
          groupId: group.id,
          adminControls: controls(admins),
          memberControls: controls(members),
        },
      },
    });
  },

  'feed.mutation.updateMemberSettings': (variables, { company, user }) => {
    // Only the success flag goes into the reply, so the message given here is never shown to the
    // user.
    const { success } = runWithOutcome('', () => {
      // The GroupAdmin is created before the settings are parsed, and the group to change is taken
      // from it.
      const { group } = new GroupAdmin(groups(company).get(getText(variables, 'group_id')), user);
      // The settings arrive as JSON text inside a variable and need parsing before getMap can read
      // them.
      const settings = JSON.parse(getText(variables, 'updateData'));
      // Both sets of rights are read before the assignment happens, so an error in either leaves
      // the old rights in place. The new object replaces the old one entirely.
      group.rights = {
        admins: parseRights(getMap(settings, 'admin_controls')),
        members: parseRights(getMap(settings, 'member_controls')),
      };
    });
    return createReply(GroupSettingResponseData, { updateMemberSettings: { success } });
  },

  'feed.mutation.join_group_query': (variables, { company, user }) => {
    const id = getText(getMap(variables, 'join_data'), 'group_id');
    // The type only selects the message, so a missing group is tolerated here and left to the get
    // call inside the callback. For a group that is not open, the message speaks of a request
    // rather than of membership.
    const isOpen = groups(company).find(id)?.type === 'open';
    const message = isOpen ? 'Welcome to the group!' : 'Your request is on its way to the admins.';
    const outcome = runWithOutcome(message, () => joinGroup(groups(company).get(id), user));
    return createReply(GroupJoinResponseData, { joinGroupReq: withTextSuccess(outcome) });
  },

  'feed.mutation.leave_from_group_query': (variables, { company, user }) => {
    // The name group_id is used twice: for the outer map and for the id inside it.
    const id = getText(getMap(variables, 'group_id'), 'group_id');
    const outcome = runWithOutcome('You have left the group.', () =>
      leaveGroup(groups(company).get(id), user),
    );
    // Must be read after leaveGroup has run, because it tells whether the group is now empty. When
    // the only member leaves, size drops from 1 to 0 and lastMember is true. A group that cannot
    // be found gives false.
    const lastMember = groups(company).find(id)?.members.size === 0;
    return createReply(GroupLeaveResponseData, {
      leaveGroupByOwn: { ...withTextSuccess(outcome), lastMember },
    });
  },

  'feed.query.group_query_archival': (variables, { company, user }) => {
    const outcome = runWithOutcome('The group is closed. Everybody can still read it.', () =>
      new GroupAdmin(groups(company).get(getText(variables, 'group_id')), user).archive(),
    );
    return createReply(GroupArchiveResponseData, { groupArchival: outcome });
  },
};

/**
 * Only a real boolean true grants a right. A missing flag, the text 'true' or the number 1 all
 * turn it off, so callers have to send every right they want to keep.
 */
const parseRights = (controls: Variables): Rights => ({
  canPost: controls.can_post === true,
  canComment: controls.can_comment === true,
});
