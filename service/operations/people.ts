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
import { answer } from '../api/answer';
import type { Context, Operations } from '../api/operation';
import { employeeFields, personWith, userDetailsOf } from '../api/people';
import { pageOf, textIn } from '../api/variables';
import { groups } from '../company/groups/groups';
import { byMatch, people } from '../company/people/people';
import type { Person } from '../company/people/person';
import { cardOf } from '../replies/authors';

export const operations: Operations = {
  'consumer.query.search_employee_tags_query': (variables, context) => {
    const wanted = textIn(variables, 'search_term');
    const found = [...people(context.company).search(wanted)];
    const page = pageOf(found.sort(byMatch(wanted)), variables);
    return answer(EmployeeDirectoryResponseData, {
      fetchEmployeesSorted: {
        success: 1,
        noOfEmployee: String(found.length),
        employeeDetails: page.map(
          (person) => new EmployeeDirectoryDetail(employeeFields(person, context)),
        ),
      },
    });
  },

  /** Returns the people whom the user can mention in a group, and "@Group" for all members. */
  'feed.query.employees_query': (variables, context) => {
    const wanted = textIn(variables, 'search_term');
    const group = groups(context.company).find(textIn(variables, 'group_id'));
    const all = people(context.company).search(wanted);
    const members = all.filter(({ id }) => !group || group.members.has(id)).sort(byMatch(wanted));
    const everybody = { name: '@Group', employeeFirstName: '@Group', avatar: '', userId: '' };
    const isMeant = Boolean(group) && 'group'.startsWith(wanted.trim().toLowerCase());
    const fetchEmployees = [
      ...(isMeant ? [new FetchEmployee(everybody)] : []),
      ...members.slice(0, 20).map((person) => new FetchEmployee(cardOf(person, context))),
    ];
    return answer(EmployeeListData, { fetchEmployees });
  },

  'admin.query.user_org_hierarchy_query_fetch': (variables, context) => {
    const { company, user } = context;
    const staff = people(company);
    const person = personWith(company, textIn(variables, 'user_id') || user.id);
    const manager = person && staff.managerOf(person);
    const reports = person ? staff.reportsOf(person) : [];
    const peers = manager ? staff.reportsOf(manager) : person ? [person] : [];
    const team = [...(manager ? [manager] : []), ...(reports.length > 0 ? reports : peers)];
    const place = (each: Person) => placeOf(each, context);
    return answer(MyTeamResponseData, {
      fetchUserHierarchy: {
        success: person ? 1 : 0,
        resultInfo: {
          myTeam: team
            .filter((each) => each !== person)
            .map((each) => new MyTeam({ ...place(each), level: staff.leadersOf(each).length })),
          peers: peers.map((each) => new Peers({ ...place(each), self: each === person })),
          manager: manager && place(manager),
          reportees: reports.map((each) => new Reportees(place(each))),
        },
      },
    });
  },

  'admin.query.user_profile': (_, context) => {
    const data = [userDetailsOf(context.user, context)];
    return answer(GetAdminUserResponse, { fetchUserDetailByIdEncoded: { success: 1, data } });
  },
};

function placeOf(person: Person, { company, media }: Context) {
  const staff = people(company);
  return {
    userId: person.id,
    noOfReportees: staff.reportsOf(person).length,
    noOfLevelsUp: staff.leadersOf(person).length,
    userDetail: new UserDetailHierarchy({
      userName: person.fullName,
      designation: person.designation,
      profilePic: media(person.picture),
    }),
  };
}
