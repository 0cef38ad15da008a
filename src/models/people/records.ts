import { integer, list, nested, text, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';

/** One person with the company's colours, word for points and feed switches. */
export class UserDetailsDataModel extends record('UserDetailsDataModel', {
  employeeUserId: integer(),
  employeeFirstName: text(),
  employeeLastName: text(),
  employeeMiddleName: text(),
  profileImageDp: text(),
  employeeFullName: text(),
  employeeEmail: text(),
  departmentName: text(),
  designationName: text(),
  accessRoleName: text(),
  employeeStatus: integer(),
  subDomain: text(),
  tavrinRedemptionStatus: text(),
  countryId: text(),
  companyLogo: text(),
  navigationColor: text(),
  badgeColor: text(),
  textColor: text(),
  hoverColor: text(),
  pointsName: text(),
  languagePreference: text(),
  backgroundColor: text(),
  companyName: text(),
  leaderBoardRank: integer(),
  showAllFeeds: truth(),
  show_relevant_feeds: truth(),
}) {}

/** A colleague as the directory lists them, under their initial. */
export class EmployeeDirectoryDetailEntity extends record('EmployeeDirectoryDetailEntity', {
  employeeUserId: integer(),
  employeeFirstName: text(),
  employeeMiddleName: text(),
  employeeFullName: text(),
  employeeLastName: text(),
  employeeEmail: text(),
  profileImageDp: text(),
  employeeStatus: integer(),
  designationName: text(),
  departmentName: text(),
  employeeEntityId: text(),
  employeeLetter: text(),
}) {}

/** A colleague who can be mentioned in a post or comment. */
export class EmployeeEntity extends record('EmployeeEntity', {
  name: text(),
  employeeFirstName: text(),
  avatar: text(),
  userId: text(),
  groupId: text(),
  email: text(),
  designationName: text(),
  departmentName: text(),
}) {}

/** A colleague who can be picked as approver, super admin or receiver of points. */
export class SuperAdminEmployeeDomain extends record('SuperAdminEmployeeDomain', {
  employeeStatus: integer(),
  accessRoleName: text(),
  departmentName: text(),
  designationName: text(),
  employeeEmail: text(),
  employeeFirstName: text(),
  employeeLastName: text(),
  employeeMiddleName: text(),
  employeeUserId: text(),
  profileImageDp: text(),
  employeeEntityId: text(),
}) {}

/** The small card of a person in the organisation chart. */
export class UserDetailHierarchyEntity extends record('UserDetailHierarchyEntity', {
  userName: text(),
  designation: text(),
  profilePic: text(),
}) {}

export class MyTeamEntity extends record('MyTeamEntity', {
  userId: integer(),
  level: integer().or(-1),
  userDetail: nested(UserDetailHierarchyEntity),
}) {}

export class PeersEntity extends record('PeersEntity', {
  userId: integer(),
  noOfReportees: integer(),
  noOfLevelsUp: integer(),
  userDetail: nested(UserDetailHierarchyEntity),
  self: truth(),
}) {}

export class ManagerEntity extends record('ManagerEntity', {
  userId: integer(),
  noOfReportees: integer(),
  noOfLevelsUp: integer(),
  userDetail: nested(UserDetailHierarchyEntity),
}) {}

export class ReporteesEntity extends record('ReporteesEntity', {
  userId: integer(),
  noOfReportees: integer(),
  noOfLevelsUp: integer(),
  userDetail: nested(UserDetailHierarchyEntity),
}) {}

export class ResultUserHierarchyEntity extends record('ResultUserHierarchyEntity', {
  myTeam: list(MyTeamEntity),
  peers: list(PeersEntity),
  manager: nested(ManagerEntity),
  reportees: list(ReporteesEntity),
}) {}
