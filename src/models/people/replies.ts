import { reply } from '#/core/operations/reply';
import { anything, integer, list, nested, text, truth, words } from '#/core/records/fields';
import { record } from '#/core/records/record';

/** One employee of the directory. */
export class EmployeeDirectoryDetail extends record('EmployeeDirectoryDetail', {
  employeeUserId: integer('employee_user_id'),
  employeeFirstName: words('employee_first_name'),
  employeeMiddleName: words('employee_middle_name'),
  employeeFullName: words('employee_full_name'),
  employeeLastName: words('employee_last_name'),
  employeeEmail: text('employee_email'),
  profileImageDp: text('profile_image_dp'),
  employeeStatus: integer('employee_status'),
  designationName: words('designation_name'),
  departmentName: words('department_name'),
  employeeEntityId: text('employee_entity_id'),
}) {}

export class FetchEmployeesSorted extends record('FetchEmployeesSorted', {
  success: integer('success'),
  employeeDetails: list(EmployeeDirectoryDetail, 'employee_details'),
  noOfEmployee: text('no_of_employee'),
}) {}

export class EmployeeDirectoryResponseData extends reply(
  'EmployeeDirectoryResponseData',
  'DataEmployeeDirectory',
  {
    fetchEmployeesSorted: nested(FetchEmployeesSorted, 'fetchEmployeesSorted'),
  },
) {}

/** One employee who can be mentioned. */
export class FetchEmployee extends record('FetchEmployee', {
  name: words('name'),
  employeeFirstName: words('employee_first_name'),
  avatar: text('avatar'),
  userId: text('user_id'),
  groupId: anything('group_id'),
  email: text('email'),
  designationName: words('designation_name'),
  departmentName: words('department_name'),
}) {}

export class EmployeeListData extends reply('EmployeeListData', 'DataEmployeeList', {
  fetchEmployees: list(FetchEmployee, 'fetchEmployees'),
}) {}

/** An employee, as many replies carry one. */
export class UserDetailsDataNetwork extends record('UserDetailsDataNetwork', {
  employeeUserId: anything('employee_user_id'),
  employeeFirstName: words('employee_first_name'),
  employeeLastName: words('employee_last_name'),
  employeeMiddleName: words('employee_middle_name'),
  profileImageDp: text('profile_image_dp'),
  employeeFullName: words('employee_full_name'),
  employeeEmail: text('employee_email'),
  departmentName: words('department_name'),
  accessRoleName: words('access_role_name'),
  designationName: words('designation_name'),
  employeeStatus: anything('employee_status'),
  subDomain: text('sub_domain'),
  tavrinRedemptionStatus: text('tavrin_redemption_status'),
  countryId: text('country_id'),
  companyLogo: text('company_logo'),
  navigationColor: text('navigationColor'),
  badgeColor: text('badgeColor'),
  textColor: text('textColor'),
  hoverColor: text('hoverColor'),
  pointsName: text('points_name'),
  languagePreference: text('language_preference'),
  backgroundColor: text('backgroundColor'),
  leaderboardrank: integer('leaderboardrank'),
  companyName: words('company_name'),
  showAllFeeds: truth('show_all_feeds').or(false),
  show_relevant_feeds: truth('show_relevant_feeds').or(false),
}) {}

export class FetchUserDetailByIdEncoded extends record('FetchUserDetailByIdEncoded', {
  success: integer('success'),
  data: list(UserDetailsDataNetwork, 'data'),
}) {}

export class GetAdminUserResponse extends reply('GetAdminUserResponse', 'AdminUserData', {
  fetchUserDetailByIdEncoded: nested(FetchUserDetailByIdEncoded, 'fetchUserDetailByIdEncoded'),
}) {}

export class UserDetailHierarchy extends record('UserDetailHierarchy', {
  userName: words('user_name'),
  designation: words('designation'),
  profilePic: text('profile_pic'),
}) {}

export class MyTeam extends record('MyTeam', {
  userId: integer('user_id'),
  level: integer('level'),
  userDetail: nested(UserDetailHierarchy, 'userDetail'),
}) {}

const placeInHierarchy = {
  userId: integer('user_id'),
  noOfReportees: integer('no_of_reportees'),
  noOfLevelsUp: integer('no_of_levels_up'),
  userDetail: nested(UserDetailHierarchy, 'userDetail'),
};

export class Peers extends record('Peers', {
  ...placeInHierarchy,
  self: truth('self'),
}) {}

export class Manager extends record('Manager', placeInHierarchy) {}

export class Reportees extends record('Reportees', placeInHierarchy) {}

export class ResultUserHierarchy extends record('ResultUserHierarchy', {
  myTeam: list(MyTeam, 'my_team'),
  peers: list(Peers, 'peers'),
  manager: nested(Manager, 'manager'),
  reportees: list(Reportees, 'reportees'),
}) {}

export class FetchUserHierarchy extends record('FetchUserHierarchy', {
  success: integer('success'),
  resultInfo: nested(ResultUserHierarchy, 'result'),
}) {}

export class MyTeamResponseData extends reply('MyTeamResponseData', 'DataMyTeam', {
  fetchUserHierarchy: nested(FetchUserHierarchy, 'fetchUserHierarchy'),
}) {}

/** One candidate for the next approval level of a nomination. */
export class SelectApproverDataModel extends record('SelectApproverDataModel', {
  employeeUserId: anything('employee_user_id'),
  profileImageDp: text('profile_image_dp'),
  employeeFirstName: words('employee_first_name'),
  employeeMiddleName: words('employee_middle_name'),
  employeeLastName: words('employee_last_name'),
  employeeEmail: text('employee_email'),
}) {}

export class EmployeeDetailDataModel extends record('EmployeeDetailDataModel', {
  employeeStatus: anything('employee_status'),
  accessRoleName: words('access_role_name'),
  departmentName: words('department_name'),
  profileImageDp: text('profile_image_dp'),
  designationName: words('designation_name'),
  employeeEmail: text('employee_email'),
  employeeFirstName: words('employee_first_name'),
  employeeLastName: words('employee_last_name'),
  employeeMiddleName: words('employee_middle_name'),
  employeeEntityId: text('employee_entity_id'),
  employeeUserId: anything('employee_user_id'),
}) {}

export class FetchEmployeesEncodedNew extends record('FetchEmployeesEncodedNew', {
  success: integer('success'),
  noOfEmployee: anything('no_of_employee').or(0),
  employeeDetailsList: list(EmployeeDetailDataModel, 'employee_details'),
  data: list(EmployeeDetailDataModel, 'data'),
}) {}

/** One record serves several searches for people; a reply fills one field. */
export class SuperAdminResponseData extends reply('SuperAdminResponseData', 'SuperAdminResponse', {
  fetchEmployeesEncodedNew: nested(FetchEmployeesEncodedNew, 'fetchEmployeesEncodedNew'),
  fetchEmployeesEncoded: nested(FetchEmployeesEncodedNew, 'fetchEmployeesEncoded'),
  fetchAllUsers: nested(FetchEmployeesEncodedNew, 'fetchAllUsers'),
  fetchEmployeesSorted: nested(FetchEmployeesEncodedNew, 'fetchEmployeesSorted'),
}) {}
