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
import { answer } from '../api/answer';
import { inText, knownGroup } from '../api/groups';
import type { Operations } from '../api/operation';
import { outcomeOf } from '../api/outcome';
import { mapIn, pageOf, textIn, type Variables } from '../api/variables';
import { isAdmin, isMember, join, leave } from '../company/groups/belonging';
import type { Rights } from '../company/groups/group';
import { mayFoundGroups } from '../company/groups/group-form';
import { groups } from '../company/groups/groups';
import { Leading } from '../company/groups/leading';
import { groupDetails, groupEntry, groupInfo, groupMenuEntry } from '../replies/groups';

export const operations: Operations = {
  /** Returns either the user's groups or those that the user can join. */
  'feed.query.search_viewall_query': (variables, context) => {
    const { company, user } = context;
    const wanted = textIn(variables, 'search_term').trim().toLowerCase();
    const isJoined = textIn(variables, 'search_type') === 'joined';
    const found = groups(company).all.filter(
      (group) =>
        isMember(group, user) === isJoined &&
        (isJoined || !group.isArchived) &&
        group.name.toLowerCase().includes(wanted),
    );
    return answer(GroupListData, {
      searchViewAll: pageOf(found, variables).map((group) => groupEntry(group, context)),
      createGroupAccess: mayFoundGroups(user),
    });
  },

  'menu.query.group_menu_list': (variables, context) => {
    const mine = groups(context.company).of(context.user);
    const result = pageOf(mine, variables).map((group) => groupMenuEntry(group, context));
    return answer(GroupMenuListData, { group: { success: '1', result } });
  },

  'feed.query.group_query': (variables, context) => {
    const group = groups(context.company).find(textIn(variables, 'group_id'));
    return answer(GroupDetailsData, {
      getSpecificGroup: {
        success: group ? '1' : '0',
        groupDetails: group && groupDetails(group, context),
      },
    });
  },

  'feed.query_mobile.get_groups_mobile': (variables, context) => {
    const details = groupInfo(knownGroup(variables, context), context);
    return answer(GroupResponseData, {
      getMobileSpecificGroup: { success: '1', groupDetails: details },
    });
  },

  'feed.query.member_permission': (variables, context) => {
    const group = knownGroup(variables, context);
    const { admins, members } = group.rights;
    const controls = (rights: Rights) => ({ ...rights, canPoll: rights.canPost });
    return answer(GroupPermissionResponseData, {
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
    const { success } = outcomeOf('', () => {
      const { group } = new Leading(groups(company).get(textIn(variables, 'group_id')), user);
      const settings = JSON.parse(textIn(variables, 'updateData'));
      group.rights = {
        admins: rightsIn(mapIn(settings, 'admin_controls')),
        members: rightsIn(mapIn(settings, 'member_controls')),
      };
    });
    return answer(GroupSettingResponseData, { updateMemberSettings: { success } });
  },

  'feed.mutation.join_group_query': (variables, { company, user }) => {
    const id = textIn(mapIn(variables, 'join_data'), 'group_id');
    const isOpen = groups(company).find(id)?.type === 'open';
    const done = isOpen ? 'Welcome to the group!' : 'Your request is on its way to the admins.';
    const outcome = outcomeOf(done, () => join(groups(company).get(id), user));
    return answer(GroupJoinResponseData, { joinGroupReq: inText(outcome) });
  },

  'feed.mutation.leave_from_group_query': (variables, { company, user }) => {
    const id = textIn(mapIn(variables, 'group_id'), 'group_id');
    const outcome = outcomeOf('You have left the group.', () =>
      leave(groups(company).get(id), user),
    );
    const lastMember = groups(company).find(id)?.members.size === 0;
    return answer(GroupLeaveResponseData, { leaveGroupByOwn: { ...inText(outcome), lastMember } });
  },

  'feed.query.group_query_archival': (variables, { company, user }) => {
    const outcome = outcomeOf('The group is closed. Everybody can still read it.', () =>
      new Leading(groups(company).get(textIn(variables, 'group_id')), user).archive(),
    );
    return answer(GroupArchiveResponseData, { groupArchival: outcome });
  },
};

const rightsIn = (controls: Variables): Rights => ({
  canPost: controls.can_post === true,
  canComment: controls.can_comment === true,
});
