/*
 * Declares the requests that load people: the directory, colleagues to mention, the organization
 * chart and the signed-in user. Each one parses its reply and hands the relevant part to a mapper
 * from `records`. Only the directory is loaded page by page.
 */
import { getReplyData, getReplyField, pagedQuery, query } from '#/core/operations/operation';
import {
  toEmployeeDirectoryDetailEntity,
  toEmployeeEntity,
  toResultUserHierarchyEntity,
  toUserDetailsDataModel,
  UserDetailsDataModel,
} from './records';
import {
  EmployeeDirectoryResponseData,
  EmployeeListData,
  GetAdminUserResponse,
  MyTeamResponseData,
} from './replies';

/** Searches the employee directory. An empty text returns all colleagues. */
export const searchEmployees = pagedQuery({
  tag: 'consumer',
  query: 'consumer.query.search_employee_tags_query',
  variables: (searchTerm: string) => ({ search_term: searchTerm }),
  // The offset comes from the paging, not from the search. With full pages, the third one would
  // start at 40.
  pagingVariables: ({ offset }) => ({ limit: 20, offset }),
  reply: EmployeeDirectoryResponseData,
  // The optional chain passes undefined to the mapper if any level is missing, instead of throwing
  // at that level.
  result: (reply) =>
    toEmployeeDirectoryDetailEntity.list(reply?.data?.fetchEmployeesSorted?.employeeDetails),
});

/**
 * Without a group, `group_id` is sent as null; an undefined value would vanish from the JSON.
 */
export const searchEmployeesToMention = query({
  tag: 'feed',
  query: 'feed.query.employees_query',
  variables: ({ groupId, searchTerm }: { groupId?: string; searchTerm: string }) => ({
    search_term: searchTerm,
    group_id: groupId ?? null,
  }),
  reply: EmployeeListData,
  result: (reply) => toEmployeeEntity.list(getReplyData(reply)?.fetchEmployees),
});

/** Loads the team, the peers, the manager and the reports of a colleague. */
export const fetchOrgHierarchy = query({
  tag: 'admin',
  query: 'admin.query.user_org_hierarchy_query_fetch',
  variables: (userId: string) => ({ user_id: userId }),
  reply: MyTeamResponseData,
  result: (reply) =>
    toResultUserHierarchyEntity(getReplyField(reply, 'fetchUserHierarchy')?.resultInfo),
});

/** Loads the signed-in user with their role. */
export const fetchAdminUserProfile = query({
  tag: 'admin',
  query: 'admin.query.user_profile',
  variables: () => ({ add_data: '' }),
  reply: GetAdminUserResponse,
  result: (reply) => {
    // The user arrives in a list, of which only the first entry counts.
    const [user] = reply?.data?.fetchUserDetailByIdEncoded?.data ?? [];
    // Without a user, the result is a blank record rather than an error. The mapper doesn't run in
    // this case, so the default colors aren't filled in either.
    return user ? toUserDetailsDataModel(user) : new UserDetailsDataModel();
  },
});
