/*
 * Defines the people that the app works with and converts them from replies and from the user
 * stored on the device. The mappers pair fields by name; rules cover renamed fields, other types,
 * and fields that stay at their default through `keepDefault`. The signed-in user goes both ways,
 * to the store and back, while colleagues only come from replies. Several kinds of colleagues end
 * up in shared records, so some fields stay unset depending on the source.
 */
import { toInteger, toText } from '#/core/records/conversions';
import { boolean, integer, list, nested, string } from '#/core/records/fields';
import { keepDefault, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { requiredFields } from '#/core/records/requiredFields';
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

/** A person, with the colors, the name for points and the feed settings of the company. */
export class UserDetailsDataModel extends record('UserDetailsDataModel', {
  employeeUserId: integer(),
  employeeFirstName: string(),
  employeeLastName: string(),
  employeeMiddleName: string(),
  profileImageDp: string(),
  employeeFullName: string(),
  employeeEmail: string(),
  departmentName: string(),
  designationName: string(),
  accessRoleName: string(),
  employeeStatus: integer(),
  subDomain: string(),
  tavrinRedemptionStatus: string(),
  countryId: string(),
  companyLogo: string(),
  navigationColor: string(),
  badgeColor: string(),
  textColor: string(),
  hoverColor: string(),
  pointsName: string(),
  languagePreference: string(),
  backgroundColor: string(),
  companyName: string(),
  leaderBoardRank: integer(),
  showAllFeeds: boolean(),
  show_relevant_feeds: boolean(),
}) {}

/** A colleague in the directory, with the initial under which they are listed. */
export class EmployeeDirectoryDetailEntity extends record('EmployeeDirectoryDetailEntity', {
  ...requiredFields(EmployeeDirectoryDetail),
  employeeLetter: string(),
}) {}

/** A colleague who can be mentioned in a post or comment. */
class EmployeeEntity extends record('EmployeeEntity', {
  ...requiredFields(FetchEmployee),
  groupId: string(),
}) {}

/** A colleague who can be selected as an approver, a super admin or the receiver of points. */
export class SuperAdminEmployeeDomain extends record('SuperAdminEmployeeDomain', {
  employeeStatus: integer(),
  accessRoleName: string(),
  departmentName: string(),
  designationName: string(),
  employeeEmail: string(),
  employeeFirstName: string(),
  employeeLastName: string(),
  employeeMiddleName: string(),
  employeeUserId: string(),
  profileImageDp: string(),
  employeeEntityId: string(),
}) {}

/** A person in the organization chart. */
class UserDetailHierarchyEntity extends record(
  'UserDetailHierarchyEntity',
  requiredFields(UserDetailHierarchy),
) {}

/**
 * A missing level becomes -1, which keeps it apart from a real level 0.
 */
export class MyTeamEntity extends record('MyTeamEntity', {
  userId: integer(),
  level: integer().withDefault(-1),
  userDetail: nested(UserDetailHierarchyEntity),
}) {}

/**
 * `userDetail` comes after the spread so that it replaces the reply's person with the converted
 * one. The manager and the reports below rely on the same order.
 */
export class PeersEntity extends record('PeersEntity', {
  ...requiredFields(Peers),
  userDetail: nested(UserDetailHierarchyEntity),
}) {}

export class ManagerEntity extends record('ManagerEntity', {
  ...requiredFields(Manager),
  userDetail: nested(UserDetailHierarchyEntity),
}) {}

export class ReporteesEntity extends record('ReporteesEntity', {
  ...requiredFields(Reportees),
  userDetail: nested(UserDetailHierarchyEntity),
}) {}

/**
 * The manager is a single person, while the other three are lists.
 */
export class ResultUserHierarchyEntity extends record('ResultUserHierarchyEntity', {
  myTeam: list(MyTeamEntity),
  peers: list(PeersEntity),
  manager: nested(ManagerEntity),
  reportees: list(ReporteesEntity),
}) {}

/**
 * Every color is optional, so the rules below work for both the user from a reply and the one from
 * the store.
 */
type TextColors = Partial<
  Record<'navigationColor' | 'badgeColor' | 'textColor' | 'hoverColor' | 'backgroundColor', string>
>;

/** Default colors for companies that have none of their own. They don't apply before the user is loaded. */
const textColorFields = {
  // A default in a destructured parameter replaces only undefined. An empty text would be kept as
  // the color: `{}` gives `#FFFFFF`, but `{ navigationColor: '' }` gives `''`.
  navigationColor: ({ navigationColor = '#FFFFFF' }: TextColors) => navigationColor,
  badgeColor: ({ badgeColor = '#0070FF' }: TextColors) => badgeColor,
  textColor: ({ textColor = '#242424' }: TextColors) => textColor,
  hoverColor: ({ hoverColor = '#EBF1F4' }: TextColors) => hoverColor,
  backgroundColor: ({ backgroundColor = '#EBF1F4' }: TextColors) => backgroundColor,
};

/**
 * Fills in the colors while converting, so a loaded user has a value for each of the five.
 */
export const toUserDetailsDataModel = mapper(UserDetailsDataNetwork, UserDetailsDataModel, {
  ...textColorFields,
  // The id and the status aren't taken over as they are, because the app's record needs integers.
  employeeUserId: (reply) => toInteger(reply.employeeUserId),
  employeeStatus: (reply) => toInteger(reply.employeeStatus),
  leaderBoardRank: 'leaderboardrank',
});

/** Converts the user who is stored on the device, without the role and the feed settings. */
export const toUserDetailsDataModelFromStore = mapper(LocalUserData, UserDetailsDataModel, {
  ...textColorFields,
  accessRoleName: keepDefault,
  showAllFeeds: keepDefault,
  show_relevant_feeds: keepDefault,
});

/**
 * A round trip through the store loses the role and the feed settings, since
 * `toUserDetailsDataModelFromStore` leaves them at their defaults. Load the profile again where
 * they matter.
 */
export const toLocalUserData = mapper(UserDetailsDataModel, LocalUserData);

/**
 * The middle name, last name and email stay at their defaults whatever the reply says, so don't
 * rely on them for entries of the directory.
 */
export const toEmployeeDirectoryDetailEntity = mapper(
  EmployeeDirectoryDetail,
  EmployeeDirectoryDetailEntity,
  {
    employeeMiddleName: keepDefault,
    employeeLastName: keepDefault,
    employeeEmail: keepDefault,
    // The initial comes from the first name, so sorting or grouping by it ignores the last name. A
    // missing first name gives an empty initial.
    employeeLetter: ({ employeeFirstName = '' }) => firstInitial(employeeFirstName),
  },
);

function firstInitial(name: string): string {
  // Destructuring a text yields whole code points, so a character outside the basic plane isn't
  // cut in half as it would be by `name[0]`. For `élan` the result is `É`, and for an empty name
  // it is `''`.
  const [first = ''] = name;
  return first.toUpperCase();
}

/**
 * Four fields stay at their defaults, among them the first name and the group. Code that shows
 * people to mention must use the remaining fields.
 */
export const toEmployeeEntity = mapper(FetchEmployee, EmployeeEntity, {
  employeeFirstName: keepDefault,
  groupId: keepDefault,
  designationName: keepDefault,
  departmentName: keepDefault,
});

/**
 * Brings employees into the record that approvers share, with the types that it requires: the
 * status as an integer and the user id as a text, so 4 becomes `4`.
 */
export const toSuperAdminEmployeeDomain = mapper(
  EmployeeDetailDataModel,
  SuperAdminEmployeeDomain,
  {
    employeeStatus: (reply) => toInteger(reply.employeeStatus),
    employeeUserId: (reply) => toText(reply.employeeUserId),
  },
);

/**
 * Approvers fill fewer fields than employees do: the status, role, department, designation and
 * entity id stay at their defaults. Code that needs the entity id can't take it from a person
 * converted here.
 */
export const toSuperAdminEmployeeDomainFromApprover = mapper(
  SelectApproverDataModel,
  SuperAdminEmployeeDomain,
  {
    // A missing id becomes the text `null`, not an undefined value, so a check for undefined
    // doesn't find it.
    employeeUserId: (reply) => toText(reply.employeeUserId) ?? 'null',
    employeeStatus: keepDefault,
    accessRoleName: keepDefault,
    departmentName: keepDefault,
    designationName: keepDefault,
    employeeEntityId: keepDefault,
  },
);

/**
 * Converts the whole chart at once: the nested people in each group are converted along with it,
 * without rules of their own.
 */
export const toResultUserHierarchyEntity = mapper(ResultUserHierarchy, ResultUserHierarchyEntity);
