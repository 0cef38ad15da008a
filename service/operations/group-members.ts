import {
  EmployeeDetail,
  GroupAddMembersResponseData,
  GroupApproveRejectResponseData,
  GroupMakeAdminResponseData,
  GroupMembersResponseData,
  GroupPendingRequestResponseData,
  GroupPendingUserListResponseData,
  GroupRemoveAdminResponseData,
  GroupRemoveMemberResponseData,
  RequestedUser,
  UserDatum,
  UsersNotInGroupData,
} from '#/models/groups/replies';
import { answer } from '../api/answer';
import { inText, knownGroup } from '../api/groups';
import type { Context, Operations } from '../api/operation';
import { outcomeOf } from '../api/outcome';
import { employeeFields, personWith } from '../api/people';
import { mapIn, pageOf, textIn, type Variables } from '../api/variables';
import { isAdmin } from '../company/groups/belonging';
import { groups } from '../company/groups/groups';
import { Leading } from '../company/groups/leading';
import { NotPossible } from '../company/not-possible';
import { byName, people } from '../company/people/people';
import type { Person } from '../company/people/person';

export const operations: Operations = {
  /** Returns the members of a group, admins first. */
  'feed.mutation.group_query': (variables, context) => {
    const group = knownGroup(mapIn(variables, 'add_group_info'), context);
    const { all } = people(context.company);
    const admins = all.filter((person) => isAdmin(group, person)).sort(byName);
    const others = all.filter(({ id }) => group.members.has(id) && !group.admins.has(id));
    const members = [...admins, ...others.sort(byName)];
    return answer(GroupMembersResponseData, {
      getAssociatedGroupMembers: {
        success: '1',
        totalCount: members.length,
        adminRole: String(isAdmin(group, context.user)),
        userData: pageOf(members, variables).map((person) => {
          const isOneOfAdmins = isAdmin(group, person);
          const type = isOneOfAdmins ? 'admin' : 'member';
          return new UserDatum({
            ...rowOf(person, context),
            type,
            isAdmin: Number(isOneOfAdmins),
          });
        }),
      },
    });
  },

  'feed_mobile.query.getPendingRequestQuery': (variables, context) => {
    const { joinRequests } = knownGroup(variables, context);
    return answer(GroupPendingRequestResponseData, {
      getPendingRequest: {
        success: 1,
        requestCount: joinRequests.size,
      },
    });
  },

  'feed.mutation.group_get_req_list': (variables, context) => {
    const group = knownGroup(mapIn(variables, 'group_id'), context);
    const asking = isAdmin(group, context.user) ? [...group.joinRequests] : [];
    return answer(GroupPendingUserListResponseData, {
      viewAllClosedGroupReq: {
        success: '1',
        requestedUsers: asking.map(
          (id) => new RequestedUser(rowOf(people(context.company).get(id), context)),
        ),
      },
    });
  },

  'feed.mutation.action_group_query': (variables, context) => {
    const { action } = mapIn(variables, 'requested_users');
    const isWelcome = action === 'approve';
    const done = isWelcome ? 'The request is approved.' : 'The request is rejected.';
    const outcome = lead(variables, 'requested_users', context, done, (admin, { user_id }) =>
      admin.decide(idOf(user_id, context), isWelcome),
    );
    return answer(GroupApproveRejectResponseData, { approveOrRejectGroupReqMade: outcome });
  },

  'feed.mutation.make_admin_query': (variables, context) => {
    const done = 'The group has a new admin.';
    const outcome = lead(variables, 'post_data', context, done, (admin, { member_id }) =>
      admin.promote(idOf(member_id, context)),
    );
    return answer(GroupMakeAdminResponseData, { makeAsAdmin: outcome });
  },

  'feed.mutation.remove_from_admin_query': (variables, context) => {
    const done = 'The group has one admin less.';
    const outcome = lead(variables, 'revoke_data', context, done, (admin, { admin_id }) =>
      admin.demote(idOf(admin_id, context)),
    );
    return answer(GroupRemoveAdminResponseData, { revokeFromAdmin: outcome });
  },

  'feed.mutation.make_remove_group_query': (variables, context) => {
    const done = 'The group has one member less.';
    const outcome = lead(variables, 'remove_data', context, done, (admin, { member_id }) =>
      admin.dismiss(idOf(member_id, context)),
    );
    return answer(GroupRemoveMemberResponseData, { removeMember: outcome });
  },

  /** Adds members to a group, despite the name of the operation. */
  'feed.mutation.update_group_query': (variables, context) => {
    const done = 'Welcome to the group, all of you!';
    const outcome = lead(variables, 'add_group_member', context, done, (admin, given) => {
      const ids = textIn(given, 'group_members').split(',').filter(Boolean);
      admin.invite(ids.map((id) => idOf(id, context)));
    });
    return answer(GroupAddMembersResponseData, { addGoupMember: outcome });
  },

  /**
   * Returns colleagues to invite. The ids of current members come as text, such as
   * "employee_user_id=[7, 9]".
   */
  'feed.query.search_tags_query': (variables, context) => {
    const excluded: readonly string[] =
      textIn(variables, 'not_in_search_option').match(/\d+/g) ?? [];
    const found = people(context.company)
      .search(textIn(variables, 'search_term'))
      .filter(({ id }) => !excluded.includes(String(id)));
    const employeeDetails = pageOf(found, variables).map(
      (person) => new EmployeeDetail(employeeFields(person, context)),
    );
    return answer(UsersNotInGroupData, { fetchEmployees: { success: 1, employeeDetails } });
  },
};

const rowOf = ({ id, fullName: name, email, picture }: Person, { media }: Context) => ({
  id,
  name,
  email,
  avathar: media(picture),
});

/** Runs an action as an admin of the group that the variables name. */
function lead(
  variables: Variables,
  name: string,
  { company, user }: Context,
  done: string,
  act: (admin: Leading, given: Variables) => void,
) {
  const given = mapIn(variables, name);
  const outcome = outcomeOf(done, () =>
    act(new Leading(groups(company).get(textIn(given, 'group_id')), user), given),
  );
  return inText(outcome);
}

function idOf(id: unknown, { company }: Context): number {
  const person = personWith(company, id);
  if (!person) throw new NotPossible('This person does not work here any more.');
  return person.id;
}
