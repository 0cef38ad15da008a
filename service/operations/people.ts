/*
 * Answers requests about colleagues: the directory search, the suggestions for mentions, a
 * person's place in the hierarchy and the user's own details. Data flows one way, from
 * `people(company)` and `groups(company)` through sorting or filtering into reply models, and no
 * state changes. Both searches rank their matches with compareByMatch. The hierarchy reply reuses
 * toHierarchy for each person it shows and adds a field where a list needs one.
 */
import {
  EmployeeDirectoryDetail,
  EmployeeDirectoryResponseData,
  EmployeeListData,
  FetchEmployee,
  GetAdminUserResponse,
  MyTeam,
  MyTeamResponseData,
  Peers,
  Reportees,
  UserDetailHierarchy,
} from '#/models/people/replies';
import { createReply } from '../api/create-reply';
import type { OperationContext, OperationTable } from '../api/operation';
import { employeeFields, findPerson, userDetailsOf } from '../api/people';
import { getPage, getText } from '../api/variables';
import { groups } from '../company/groups/groups';
import { compareByMatch, people } from '../company/people/people';
import type { Person } from '../company/people/person';
import { toPersonCard } from '../replies/authors';

export const operations: OperationTable = {
  'consumer.query.search_employee_tags_query': (variables, context) => {
    const searchText = getText(variables, 'search_term');
    // The search result is copied because the sort below works in place and would otherwise
    // reorder an array that belongs to `people`.
    const matches = [...people(context.company).search(searchText)];
    const page = getPage(matches.sort(compareByMatch(searchText)), variables);
    return createReply(EmployeeDirectoryResponseData, {
      fetchEmployeesSorted: {
        success: 1,
        noOfEmployee: String(matches.length),
        employeeDetails: page.map(
          (person) => new EmployeeDirectoryDetail(employeeFields(person, context)),
        ),
      },
    });
  },

  /** Returns the people whom the user can mention in a group, and "@Group" for all members. */
  'feed.query.employees_query': (variables, context) => {
    const searchText = getText(variables, 'search_term');
    const group = groups(context.company).find(getText(variables, 'group_id'));
    const matches = people(context.company).search(searchText);
    // Without a matching group the filter lets everyone through. It also returns a new array, so
    // sorting in place needs no extra copy here.
    const members = matches
      .filter(({ id }) => !group || group.members.has(id))
      .sort(compareByMatch(searchText));
    const groupMention = { name: '@Group', employeeFirstName: '@Group', avatar: '', userId: '' };
    // The mention is offered while the typed text is a beginning of 'group': 'gr' and blank text
    // match, 'groups' does not. It also needs an existing group.
    const isMatch = Boolean(group) && 'group'.startsWith(searchText.trim().toLowerCase());
    // The mention comes first and isn't part of the limit, so the list has at most 20 + 1 = 21
    // entries.
    const fetchEmployees = [
      ...(isMatch ? [new FetchEmployee(groupMention)] : []),
      ...members.slice(0, 20).map((person) => new FetchEmployee(toPersonCard(person, context))),
    ];
    return createReply(EmployeeListData, { fetchEmployees });
  },

  'admin.query.user_org_hierarchy_query_fetch': (variables, context) => {
    const { company, user } = context;
    const employees = people(company);
    const person = findPerson(company, getText(variables, 'user_id') || user.id);
    const manager = person && employees.managerOf(person);
    const reports = person ? employees.reportsOf(person) : [];
    // Peers are the people with the same manager, including the person, whom the `self` flag marks
    // below. Someone without a manager is their own only peer, and an unknown person has none.
    const peers = manager ? employees.reportsOf(manager) : person ? [person] : [];
    // The team is the manager followed by the person's reports, or by the peers if there are no
    // reports. With manager M, peers A and B and no reports, it is M, A, B; with a report R, it is
    // M, R. The person is filtered out below because the peers include them.
    const team = [...(manager ? [manager] : []), ...(reports.length > 0 ? reports : peers)];
    const toPlace = (colleague: Person) => toHierarchy(colleague, context);
    return createReply(MyTeamResponseData, {
      fetchUserHierarchy: {
        success: person ? 1 : 0,
        resultInfo: {
          myTeam: team
            .filter((colleague) => colleague !== person)
            .map(
              (colleague) =>
                new MyTeam({ ...toPlace(colleague), level: employees.leadersOf(colleague).length }),
            ),
          peers: peers.map(
            (colleague) => new Peers({ ...toPlace(colleague), self: colleague === person }),
          ),
          manager: manager && toPlace(manager),
          reportees: reports.map((colleague) => new Reportees(toPlace(colleague))),
        },
      },
    });
  },

  'admin.query.user_profile': (_, context) => {
    const data = [userDetailsOf(context.user, context)];
    return createReply(GetAdminUserResponse, { fetchUserDetailByIdEncoded: { success: 1, data } });
  },
};

/**
 * Supplies the fields that the models for team, peers, manager and reports have in common. Both
 * numbers are counted anew on each call, from the reports below the person and the leaders above.
 */
function toHierarchy(person: Person, { company, mediaUrl }: OperationContext) {
  const employees = people(company);
  return {
    userId: person.id,
    noOfReportees: employees.reportsOf(person).length,
    noOfLevelsUp: employees.leadersOf(person).length,
    userDetail: new UserDetailHierarchy({
      userName: person.fullName,
      designation: person.designation,
      profilePic: mediaUrl(person.picture),
    }),
  };
}
