/*
 * Describes the backend's answers about people: directory lists, mentions, approvers, the org
 * hierarchy and searches. Fields pair a property name with the key that the value has in the
 * response. Small records hold one person, wrapper records add a `success` number around them, and
 * `reply` classes put the wrapper under the name of the query. Callers walk down this path with
 * optional chaining, as `getEmployeeList` does with `reply?.data?.fetchAllUsers?.data`, so an
 * absent level gives `undefined`.
 */
import { reply } from '#/core/operations/reply';
import { anyValue, boolean, integer, list, nested, shortText, string } from '#/core/records/fields';
import { record } from '#/core/records/record';

/**
 * Reads `employee_user_id` and `employee_status` as integers, whereas `EmployeeDetailDataModel`
 * takes the same two keys with `anyValue`. Ids from the two records may thus differ in type.
 * Convert both, for example with `String`, before comparing them.
 */
export class EmployeeDirectoryDetail extends record('EmployeeDirectoryDetail', {
  employeeUserId: integer('employee_user_id'),
  employeeFirstName: shortText('employee_first_name'),
  employeeMiddleName: shortText('employee_middle_name'),
  employeeFullName: shortText('employee_full_name'),
  employeeLastName: shortText('employee_last_name'),
  employeeEmail: string('employee_email'),
  profileImageDp: string('profile_image_dp'),
  employeeStatus: integer('employee_status'),
  designationName: shortText('designation_name'),
  departmentName: shortText('department_name'),
  employeeEntityId: string('employee_entity_id'),
}) {}

/**
 * The count is a string here. Convert it before comparing or adding, because as strings '10' is
 * less than '9'.
 */
export class FetchEmployeesSorted extends record('FetchEmployeesSorted', {
  success: integer('success'),
  employeeDetails: list(EmployeeDirectoryDetail, 'employee_details'),
  noOfEmployee: string('no_of_employee'),
}) {}

/**
 * `SuperAdminResponseData` also has a `fetchEmployeesSorted`, but nests a different record in it.
 * Here the people are in `employeeDetails`, there in `employeeDetailsList` or `data`, so code for
 * one reply doesn't fit the other.
 */
export class EmployeeDirectoryResponseData extends reply(
  'EmployeeDirectoryResponseData',
  'DataEmployeeDirectory',
  {
    fetchEmployeesSorted: nested(FetchEmployeesSorted, 'fetchEmployeesSorted'),
  },
) {}

/** An employee who can be mentioned. */
export class FetchEmployee extends record('FetchEmployee', {
  name: shortText('name'),
  employeeFirstName: shortText('employee_first_name'),
  avatar: string('avatar'),
  userId: string('user_id'),
  groupId: anyValue('group_id'),
  email: string('email'),
  designationName: shortText('designation_name'),
  departmentName: shortText('department_name'),
}) {}

/**
 * The list is directly in the reply, without a wrapper record. There is no `success` number to
 * check, unlike in the directory's reply.
 */
export class EmployeeListData extends reply('EmployeeListData', 'DataEmployeeList', {
  fetchEmployees: list(FetchEmployee, 'fetchEmployees'),
}) {}

/** An employee, as contained in many responses. */
export class UserDetailsDataNetwork extends record('UserDetailsDataNetwork', {
  employeeUserId: anyValue('employee_user_id'),
  employeeFirstName: shortText('employee_first_name'),
  employeeLastName: shortText('employee_last_name'),
  employeeMiddleName: shortText('employee_middle_name'),
  profileImageDp: string('profile_image_dp'),
  employeeFullName: shortText('employee_full_name'),
  employeeEmail: string('employee_email'),
  departmentName: shortText('department_name'),
  accessRoleName: shortText('access_role_name'),
  designationName: shortText('designation_name'),
  employeeStatus: anyValue('employee_status'),
  subDomain: string('sub_domain'),
  tavrinRedemptionStatus: string('tavrin_redemption_status'),
  countryId: string('country_id'),
  companyLogo: string('company_logo'),
  navigationColor: string('navigationColor'),
  badgeColor: string('badgeColor'),
  textColor: string('textColor'),
  hoverColor: string('hoverColor'),
  pointsName: string('points_name'),
  languagePreference: string('language_preference'),
  backgroundColor: string('backgroundColor'),
  leaderboardrank: integer('leaderboardrank'),
  companyName: shortText('company_name'),
  showAllFeeds: boolean('show_all_feeds').withDefault(false),
  show_relevant_feeds: boolean('show_relevant_feeds').withDefault(false),
}) {}

/**
 * `data` is a list even though the query is for one user. Take its first item and expect
 * `undefined` if the list is empty.
 */
export class FetchUserDetailByIdEncoded extends record('FetchUserDetailByIdEncoded', {
  success: integer('success'),
  data: list(UserDetailsDataNetwork, 'data'),
}) {}

export class GetAdminUserResponse extends reply('GetAdminUserResponse', 'AdminUserData', {
  fetchUserDetailByIdEncoded: nested(FetchUserDetailByIdEncoded, 'fetchUserDetailByIdEncoded'),
}) {}

/**
 * Contains no id. The user's id is in the record around it, such as `MyTeam` or `Peers`, so keep
 * that record if the person must be identified later. The keys also differ from those of the
 * employee records: the photo is in `profile_pic`, not `profile_image_dp`.
 */
export class UserDetailHierarchy extends record('UserDetailHierarchy', {
  userName: shortText('user_name'),
  designation: shortText('designation'),
  profilePic: string('profile_pic'),
}) {}

/**
 * Has a `level` in place of the two counts in `hierarchyFields`, which is why it lists its fields
 * itself.
 */
export class MyTeam extends record('MyTeam', {
  userId: integer('user_id'),
  level: integer('level'),
  userDetail: nested(UserDetailHierarchy, 'userDetail'),
}) {}

/**
 * Shared by `Peers`, `Manager` and `Reportees`, so a field added or changed here affects all
 * three. `userDetail` has a camel-case key, unlike the others.
 */
const hierarchyFields = {
  userId: integer('user_id'),
  noOfReportees: integer('no_of_reportees'),
  noOfLevelsUp: integer('no_of_levels_up'),
  userDetail: nested(UserDetailHierarchy, 'userDetail'),
};

/**
 * The spread copies the shared fields, so that `self` is added here without reaching `Manager` and
 * `Reportees`.
 */
export class Peers extends record('Peers', {
  ...hierarchyFields,
  self: boolean('self'),
}) {}

export class Manager extends record('Manager', hierarchyFields) {}

export class Reportees extends record('Reportees', hierarchyFields) {}

/**
 * `manager` is a single record, while the other three are lists. Someone without a manager
 * therefore has to be handled as a missing value, not as an empty list.
 */
export class ResultUserHierarchy extends record('ResultUserHierarchy', {
  myTeam: list(MyTeam, 'my_team'),
  peers: list(Peers, 'peers'),
  manager: nested(Manager, 'manager'),
  reportees: list(Reportees, 'reportees'),
}) {}

/**
 * `resultInfo` is read from the key `result`. The property can be renamed along with its uses, but
 * the string must match the response.
 */
export class FetchUserHierarchy extends record('FetchUserHierarchy', {
  success: integer('success'),
  resultInfo: nested(ResultUserHierarchy, 'result'),
}) {}

/**
 * A peer's name is found at `data.fetchUserHierarchy.resultInfo.peers[0].userDetail.userName`,
 * where any step may be absent.
 */
export class MyTeamResponseData extends reply('MyTeamResponseData', 'DataMyTeam', {
  fetchUserHierarchy: nested(FetchUserHierarchy, 'fetchUserHierarchy'),
}) {}

/**
 * Has no full name, so a name to display has to be put together from the three parts.
 */
export class SelectApproverDataModel extends record('SelectApproverDataModel', {
  employeeUserId: anyValue('employee_user_id'),
  profileImageDp: string('profile_image_dp'),
  employeeFirstName: shortText('employee_first_name'),
  employeeMiddleName: shortText('employee_middle_name'),
  employeeLastName: shortText('employee_last_name'),
  employeeEmail: string('employee_email'),
}) {}

/**
 * The item type of both lists in `FetchEmployeesEncodedNew`, so a change here affects all four
 * searches in `SuperAdminResponseData`.
 */
export class EmployeeDetailDataModel extends record('EmployeeDetailDataModel', {
  employeeStatus: anyValue('employee_status'),
  accessRoleName: shortText('access_role_name'),
  departmentName: shortText('department_name'),
  profileImageDp: string('profile_image_dp'),
  designationName: shortText('designation_name'),
  employeeEmail: string('employee_email'),
  employeeFirstName: shortText('employee_first_name'),
  employeeLastName: shortText('employee_last_name'),
  employeeMiddleName: shortText('employee_middle_name'),
  employeeEntityId: string('employee_entity_id'),
  employeeUserId: anyValue('employee_user_id'),
}) {}

/**
 * Has two lists of the same kind of person, read from different keys. Which one to use depends on
 * the search: `getEmployeeList` reads `data`, for example. The count can have any type and falls
 * back to 0, so convert it before calculating with it.
 */
export class FetchEmployeesEncodedNew extends record('FetchEmployeesEncodedNew', {
  success: integer('success'),
  noOfEmployee: anyValue('no_of_employee').withDefault(0),
  employeeDetailsList: list(EmployeeDetailDataModel, 'employee_details'),
  data: list(EmployeeDetailDataModel, 'data'),
}) {}

/** The response of several searches for people. Each of them fills a different field. */
export class SuperAdminResponseData extends reply('SuperAdminResponseData', 'SuperAdminResponse', {
  fetchEmployeesEncodedNew: nested(FetchEmployeesEncodedNew, 'fetchEmployeesEncodedNew'),
  fetchEmployeesEncoded: nested(FetchEmployeesEncodedNew, 'fetchEmployeesEncoded'),
  fetchAllUsers: nested(FetchEmployeesEncodedNew, 'fetchAllUsers'),
  fetchEmployeesSorted: nested(FetchEmployeesEncodedNew, 'fetchEmployeesSorted'),
}) {}
