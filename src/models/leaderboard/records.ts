/*
 * Defines the records that the leaderboard operations return, and the mappers that build them from
 * backend replies. Overall rankings and the current month's winners end in the same
 * `OverAllUserModel`, although their replies differ in shape, so each has its own mapper. Ids that
 * the backend leaves out become -1.
 */
import { toText } from '#/core/records/conversions';
import { dateTime, day, integer, list, nested, string } from '#/core/records/fields';
import { keepDefault, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { requiredFields } from '#/core/records/requiredFields';
import { UserDetailsDataModel } from '#/models/people/records';
import {
  ActionFilter,
  CurrentMonthWinnerUserListResponse,
  EventResponse,
  FetchLeaderBoardFilters,
  LeaderBoardUserResponse,
  MonthlyList,
} from './replies';

/** A person in the leaderboard. The list contains the details of the current month's winners. */
export class OverAllUserModel extends record('OverAllUserModel', {
  userId: integer(),
  karma: string(),
  rank: string(),
  employeeDetails: nested(UserDetailsDataModel),
  employeeDetailsList: list(UserDetailsDataModel),
}) {}

/**
 * `monthName` is a day value rather than text, and stays optional because the reply may lack it.
 */
export class MonthlyWinnerListModel extends record('MonthlyWinnerListModel', {
  monthName: day().optional(),
  userList: list(OverAllUserModel),
}) {}

/** An action that earns credits, which the backend calls karma. */
export class LeaderboardEventModel extends record('LeaderboardEventModel', {
  ...requiredFields(EventResponse, { without: ['activityMessageIdRequiredParams'] }),
  eventId: integer().withDefault(-1),
  groupId: integer().withDefault(-1),
  companyId: integer().withDefault(-1),
  status: integer().withDefault(-1),
}) {}

/**
 * Both dates are optional, so code that builds a period from this filter has to handle a missing
 * start or end.
 */
class DurationFilterModel extends record('DurationFilterModel', {
  durationName: string(),
  id: integer().withDefault(-1),
  startDate: dateTime().optional(),
  endDate: dateTime().optional(),
}) {}

class LocationFilterModel extends record('LocationFilterModel', {
  companySiteId: integer().withDefault(-1),
  siteName: string(),
}) {}

class DepartmentFilterModel extends record('DepartmentFilterModel', {
  companyDepartmentId: integer().withDefault(-1),
  departmentName: string(),
}) {}

/**
 * Takes its fields from the reply class, so a field added there appears here too.
 */
class ActionFilterModel extends record('ActionFilterModel', requiredFields(ActionFilter)) {}

/**
 * The field names equal those of `FetchLeaderBoardFilters`, which lets the mapper work without
 * rules of its own. Renaming one on either side breaks that match.
 */
export class LeaderboardFilterModel extends record('LeaderboardFilterModel', {
  success: integer().withDefault(-1),
  durationFilters: list(DurationFilterModel),
  locationFilters: list(LocationFilterModel),
  departmentFilters: list(DepartmentFilterModel),
  actionFilters: list(ActionFilterModel),
}) {}

/**
 * Serves the overall ranking, whose entries hold one details object. The list field has no
 * counterpart there and keeps its default.
 */
export const toOverAllUserModel = mapper(LeaderBoardUserResponse, OverAllUserModel, {
  userId: (reply) => reply.userId ?? -1,
  // The reply accepts a rank of any type, so it is converted to text here. A rank of 3 becomes
  // "3", and one without a text form becomes "0".
  rank: (reply) => toText(reply.rank) ?? '0',
  employeeDetailsList: keepDefault,
});

/**
 * Here the backend sends the details as a list. They go to `employeeDetailsList`, and the single
 * `employeeDetails` keeps its default, so readers must know which query a record came from.
 */
export const toOverAllUserModelFromCurrentMonthWinner = mapper(
  CurrentMonthWinnerUserListResponse,
  OverAllUserModel,
  {
    userId: (reply) => reply.userId ?? -1,
    employeeDetails: keepDefault,
    employeeDetailsList: 'employeeDetails',
  },
);

export const toMonthlyWinnerListModel = mapper(MonthlyList, MonthlyWinnerListModel);

export const toLeaderboardEventModel = mapper(EventResponse, LeaderboardEventModel);

export const toLeaderboardFilterModel = mapper(FetchLeaderBoardFilters, LeaderboardFilterModel);
