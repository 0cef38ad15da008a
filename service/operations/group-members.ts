/*
 * Answers requests about who belongs to a group: listing members and join requests, deciding on
 * requests, changing admins and members, and finding colleagues to invite. The handlers sit in a
 * table keyed by operation name and receive the request's variables plus a context with the
 * company and the current user. Handlers that only read build their reply directly. Those that
 * change a group go through runAsAdmin, which pairs the group with the user in a GroupAdmin, while
 * parsePersonId turns incoming ids into those of known people. Each changing operation keeps its
 * input in a nested map with its own name.
 */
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
import { createReply } from '../api/create-reply';
import { findGroup, withTextSuccess } from '../api/find-group';
import type { OperationContext, OperationTable } from '../api/operation';
import { runWithOutcome } from '../api/outcome';
import { employeeFields, findPerson } from '../api/people';
import { getMap, getPage, getText, type Variables } from '../api/variables';
import { GroupAdmin } from '../company/groups/group-admin';
import { groups } from '../company/groups/groups';
import { isAdmin } from '../company/groups/membership';
import { compareByName, people } from '../company/people/people';
import type { Person } from '../company/people/person';
import { RuleViolation } from '../company/rule-violation';

export const operations: OperationTable = {
  /** Returns the members of a group, admins first. */
  'feed.mutation.group_query': (variables, context) => {
    // The group is named inside add_group_info, while the paging values further down are read from
    // the top level of the variables.
    const group = findGroup(getMap(variables, 'add_group_info'), context);
    const { all } = people(context.company);
    // Sorting in place is fine here, because filter has already made a new array and the company's
    // own list keeps its order.
    const admins = all.filter((person) => isAdmin(group, person)).sort(compareByName);
    const otherMembers = all.filter(({ id }) => group.members.has(id) && !group.admins.has(id));
    // Each part is sorted by itself before joining, so names restart after the last admin. The
    // reply counts this full list and only then cuts out the page.
    const members = [...admins, ...otherMembers.sort(compareByName)];
    return createReply(GroupMembersResponseData, {
      getAssociatedGroupMembers: {
        success: '1',
        totalCount: members.length,
        adminRole: String(isAdmin(group, context.user)),
        userData: getPage(members, variables).map((person) => {
          // The joined list no longer tells who came from which part, so the role is worked out
          // again for each row. Both type and isAdmin come from this one flag and cannot disagree.
          // The adminRole above is about the user who asks, not about a listed person.
          const isOneOfAdmins = isAdmin(group, person);
          const type = isOneOfAdmins ? 'admin' : 'member';
          return new UserDatum({
            ...toMemberRow(person, context),
            type,
            isAdmin: Number(isOneOfAdmins),
          });
        }),
      },
    });
  },

  'feed_mobile.query.getPendingRequestQuery': (variables, context) => {
    const { joinRequests } = findGroup(variables, context);
    return createReply(GroupPendingRequestResponseData, {
      getPendingRequest: {
        success: 1,
        requestCount: joinRequests.size,
      },
    });
  },

  'feed.mutation.group_get_req_list': (variables, context) => {
    const group = findGroup(getMap(variables, 'group_id'), context);
    // Users who are not admins get an empty list with success '1', not an error.
    const requesters = isAdmin(group, context.user) ? [...group.joinRequests] : [];
    return createReply(GroupPendingUserListResponseData, {
      viewAllClosedGroupReq: {
        success: '1',
        requestedUsers: requesters.map(
          (id) => new RequestedUser(toMemberRow(people(context.company).get(id), context)),
        ),
      },
    });
  },

  'feed.mutation.action_group_query': (variables, context) => {
    const { action } = getMap(variables, 'requested_users');
    // Anything other than 'approve' counts as a rejection, including a missing action.
    const isWelcome = action === 'approve';
    const message = isWelcome ? 'The request is approved.' : 'The request is rejected.';
    // The action map is read above as well as in runAsAdmin, because the message has to be chosen
    // before the decision runs.
    const outcome = runAsAdmin(
      variables,
      'requested_users',
      context,
      message,
      (admin, { user_id }) => admin.decideJoinRequest(parsePersonId(user_id, context), isWelcome),
    );
    return createReply(GroupApproveRejectResponseData, { approveOrRejectGroupReqMade: outcome });
  },

  'feed.mutation.make_admin_query': (variables, context) => {
    const message = 'The group has a new admin.';
    const outcome = runAsAdmin(variables, 'post_data', context, message, (admin, { member_id }) =>
      admin.promote(parsePersonId(member_id, context)),
    );
    return createReply(GroupMakeAdminResponseData, { makeAsAdmin: outcome });
  },

  'feed.mutation.remove_from_admin_query': (variables, context) => {
    const message = 'The group has one admin less.';
    // The person's id is called admin_id here, while promoting and dismissing read member_id.
    const outcome = runAsAdmin(variables, 'revoke_data', context, message, (admin, { admin_id }) =>
      admin.demote(parsePersonId(admin_id, context)),
    );
    return createReply(GroupRemoveAdminResponseData, { revokeFromAdmin: outcome });
  },

  'feed.mutation.make_remove_group_query': (variables, context) => {
    const message = 'The group has one member less.';
    const outcome = runAsAdmin(variables, 'remove_data', context, message, (admin, { member_id }) =>
      admin.dismiss(parsePersonId(member_id, context)),
    );
    return createReply(GroupRemoveMemberResponseData, { removeMember: outcome });
  },

  /** Adds members to a group, despite the name of the operation. */
  'feed.mutation.update_group_query': (variables, context) => {
    const message = 'Welcome to the group, all of you!';
    const outcome = runAsAdmin(variables, 'add_group_member', context, message, (admin, input) => {
      // Dropping empty pieces lets "7,,9" give two ids, and keeps an empty text from giving one
      // blank id that parsePersonId would have to look up.
      const ids = getText(input, 'group_members').split(',').filter(Boolean);
      // All ids are resolved before invite is called, so a single unknown person stops the whole
      // batch and nobody is added.
      admin.invite(ids.map((id) => parsePersonId(id, context)));
    });
    return createReply(GroupAddMembersResponseData, { addGoupMember: outcome });
  },

  /**
   * Returns colleagues to invite. The ids of current members come as text, such as
   * "employee_user_id=[7, 9]".
   */
  'feed.query.search_tags_query': (variables, context) => {
    // Only the digits matter, so the text around them is ignored: "employee_user_id=[7, 9]" gives
    // '7' and '9'. Without any digits match returns null, and the fallback then excludes nobody.
    const excludedIds: readonly string[] =
      getText(variables, 'not_in_search_option').match(/\d+/g) ?? [];
    // The found ids are text, so each person's id is converted before comparing. Whole entries are
    // compared, so excluding '7' leaves person 17 in the results. Paging comes after the
    // exclusion, which keeps pages full.
    const matches = people(context.company)
      .search(getText(variables, 'search_term'))
      .filter(({ id }) => !excludedIds.includes(String(id)));
    const employeeDetails = getPage(matches, variables).map(
      (person) => new EmployeeDetail(employeeFields(person, context)),
    );
    return createReply(UsersNotInGroupData, { fetchEmployees: { success: 1, employeeDetails } });
  },
};

/**
 * Holds the fields that member rows and join requests share. The key avathar goes to the reply
 * models under exactly this spelling, so renaming it here alone would lose the picture.
 */
const toMemberRow = (
  { id, fullName: name, email, picture }: Person,
  { mediaUrl }: OperationContext,
) => ({
  id,
  name,
  email,
  avathar: mediaUrl(picture),
});

/** Runs an action as an admin of the group that the variables name. */
function runAsAdmin(
  variables: Variables,
  name: string,
  { company, user }: OperationContext,
  message: string,
  action: (admin: GroupAdmin, input: Variables) => void,
) {
  // The same map supplies the group_id and, through the action's second argument, the operation's
  // other fields.
  const input = getMap(variables, name);
  // Finding the group, creating the GroupAdmin and running the action all happen inside the
  // callback, so a RuleViolation from parsePersonId passes through runWithOutcome instead of
  // leaving the handler directly.
  const outcome = runWithOutcome(message, () =>
    action(new GroupAdmin(groups(company).get(getText(input, 'group_id')), user), input),
  );
  return withTextSuccess(outcome);
}

/**
 * Returns the id of the person found, not the raw input, so callers get a number even though ids
 * arrive as text. Call it inside the action given to runAsAdmin, since it throws when nobody
 * matches.
 */
function parsePersonId(id: unknown, { company }: OperationContext): number {
  const person = findPerson(company, id);
  if (!person) throw new RuleViolation('This person does not work here any more.');
  return person.id;
}
