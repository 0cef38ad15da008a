import { complete } from '#/core/records/complete';
import { asText, wholeNumber } from '#/core/records/conversions';
import { integer, list, nested, text, truth } from '#/core/records/fields';
import { leftOut, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { LocalUserData } from '#/core/store/localUserData';
import {
  EmployeeDetailDataModel,
  EmployeeDirectoryDetail,
  FetchEmployee,
  Manager,
  Peers,
  Reportees,
  ResultUserHierarchy,
  SelectApproverDataModel,
  UserDetailHierarchy,
  UserDetailsDataNetwork,
} from './replies';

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
  ...complete(EmployeeDirectoryDetail),
  employeeLetter: text(),
}) {}

/** A colleague who can be mentioned in a post or comment. */
class EmployeeEntity extends record('EmployeeEntity', {
  ...complete(FetchEmployee),
  groupId: text(),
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
class UserDetailHierarchyEntity extends record(
  'UserDetailHierarchyEntity',
  complete(UserDetailHierarchy),
) {}

export class MyTeamEntity extends record('MyTeamEntity', {
  userId: integer(),
  level: integer().or(-1),
  userDetail: nested(UserDetailHierarchyEntity),
}) {}

export class PeersEntity extends record('PeersEntity', {
  ...complete(Peers),
  userDetail: nested(UserDetailHierarchyEntity),
}) {}

export class ManagerEntity extends record('ManagerEntity', {
  ...complete(Manager),
  userDetail: nested(UserDetailHierarchyEntity),
}) {}

export class ReporteesEntity extends record('ReporteesEntity', {
  ...complete(Reportees),
  userDetail: nested(UserDetailHierarchyEntity),
}) {}

export class ResultUserHierarchyEntity extends record('ResultUserHierarchyEntity', {
  myTeam: list(MyTeamEntity),
  peers: list(PeersEntity),
  manager: nested(ManagerEntity),
  reportees: list(ReporteesEntity),
}) {}

type Colours = Partial<
  Record<'navigationColor' | 'badgeColor' | 'textColor' | 'hoverColor' | 'backgroundColor', string>
>;

/** A company without colours of its own gets these; a user not yet known has none. */
const colours = {
  navigationColor: ({ navigationColor = '#FFFFFF' }: Colours) => navigationColor,
  badgeColor: ({ badgeColor = '#0070FF' }: Colours) => badgeColor,
  textColor: ({ textColor = '#242424' }: Colours) => textColor,
  hoverColor: ({ hoverColor = '#EBF1F4' }: Colours) => hoverColor,
  backgroundColor: ({ backgroundColor = '#EBF1F4' }: Colours) => backgroundColor,
};

export const toUserDetailsDataModel = mapper(UserDetailsDataNetwork, UserDetailsDataModel, {
  ...colours,
  employeeUserId: (reply) => wholeNumber(reply.employeeUserId),
  employeeStatus: (reply) => wholeNumber(reply.employeeStatus),
  leaderBoardRank: 'leaderboardrank',
});

/** The user as kept on the device, where neither role nor feed switches are stored. */
export const toUserDetailsDataModelFromStore = mapper(LocalUserData, UserDetailsDataModel, {
  ...colours,
  accessRoleName: leftOut,
  showAllFeeds: leftOut,
  show_relevant_feeds: leftOut,
});

export const toLocalUserData = mapper(UserDetailsDataModel, LocalUserData);

export const toEmployeeDirectoryDetailEntity = mapper(
  EmployeeDirectoryDetail,
  EmployeeDirectoryDetailEntity,
  {
    employeeMiddleName: leftOut,
    employeeLastName: leftOut,
    employeeEmail: leftOut,
    employeeLetter: ({ employeeFirstName = '' }) => initialOf(employeeFirstName),
  },
);

function initialOf(name: string): string {
  const [first = ''] = name;
  return first.toUpperCase();
}

export const toEmployeeEntity = mapper(FetchEmployee, EmployeeEntity, {
  employeeFirstName: leftOut,
  groupId: leftOut,
  designationName: leftOut,
  departmentName: leftOut,
});

export const toSuperAdminEmployeeDomain = mapper(
  EmployeeDetailDataModel,
  SuperAdminEmployeeDomain,
  {
    employeeStatus: (reply) => wholeNumber(reply.employeeStatus),
    employeeUserId: (reply) => asText(reply.employeeUserId),
  },
);

export const toSuperAdminEmployeeDomainFromApprover = mapper(
  SelectApproverDataModel,
  SuperAdminEmployeeDomain,
  {
    employeeUserId: (reply) => asText(reply.employeeUserId) ?? 'null',
    employeeStatus: leftOut,
    accessRoleName: leftOut,
    departmentName: leftOut,
    designationName: leftOut,
    employeeEntityId: leftOut,
  },
);

export const toResultUserHierarchyEntity = mapper(ResultUserHierarchy, ResultUserHierarchyEntity);
