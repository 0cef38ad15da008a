import { complete } from '#/core/records/complete';
import { asText } from '#/core/records/conversions';
import { dateTime, day, integer, list, nested, text } from '#/core/records/fields';
import { leftOut, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { UserDetailsDataModel } from '#/models/people/records';
import {
  ActionFilter,
  CurrentMonthWinnerUserListResponse,
  EventResponse,
  FetchLeaderBoardFilters,
  LeaderBoardUserResponse,
  MonthlyList,
} from './replies';

/** One place of the leaderboard; winners of the current month carry their details in the list. */
export class OverAllUserModel extends record('OverAllUserModel', {
  userId: integer(),
  karma: text(),
  rank: text(),
  employeeDetails: nested(UserDetailsDataModel),
  employeeDetailsList: list(UserDetailsDataModel),
}) {}

export class MonthlyWinnerListModel extends record('MonthlyWinnerListModel', {
  monthName: day().optional(),
  userList: list(OverAllUserModel),
}) {}

/** Something that earns karma. */
export class LeaderboardEventModel extends record('LeaderboardEventModel', {
  ...complete(EventResponse, { without: ['activityMessageIdRequiredParams'] }),
  eventId: integer().or(-1),
  groupId: integer().or(-1),
  companyId: integer().or(-1),
  status: integer().or(-1),
}) {}

class DurationFilterModel extends record('DurationFilterModel', {
  durationName: text(),
  id: integer().or(-1),
  startDate: dateTime().optional(),
  endDate: dateTime().optional(),
}) {}

class LocationFilterModel extends record('LocationFilterModel', {
  companySiteId: integer().or(-1),
  siteName: text(),
}) {}

class DepartmentFilterModel extends record('DepartmentFilterModel', {
  companyDepartmentId: integer().or(-1),
  departmentName: text(),
}) {}

class ActionFilterModel extends record('ActionFilterModel', complete(ActionFilter)) {}

export class LeaderboardFilterModel extends record('LeaderboardFilterModel', {
  success: integer().or(-1),
  durationFilters: list(DurationFilterModel),
  locationFilters: list(LocationFilterModel),
  departmentFilters: list(DepartmentFilterModel),
  actionFilters: list(ActionFilterModel),
}) {}

export const toOverAllUserModel = mapper(LeaderBoardUserResponse, OverAllUserModel, {
  userId: (reply) => reply.userId ?? -1,
  rank: (reply) => asText(reply.rank) ?? '0',
  employeeDetailsList: leftOut,
});

export const toOverAllUserModelFromCurrentMonthWinner = mapper(
  CurrentMonthWinnerUserListResponse,
  OverAllUserModel,
  {
    userId: (reply) => reply.userId ?? -1,
    employeeDetails: leftOut,
    employeeDetailsList: 'employeeDetails',
  },
);

export const toMonthlyWinnerListModel = mapper(MonthlyList, MonthlyWinnerListModel);

export const toLeaderboardEventModel = mapper(EventResponse, LeaderboardEventModel);

export const toLeaderboardFilterModel = mapper(FetchLeaderBoardFilters, LeaderboardFilterModel);
