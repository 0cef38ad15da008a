/*
 * Describes the leaderboard replies as the backend sends them, before the mappers in `records`
 * turn them into models. The string given to a field is its key in the JSON, mostly in snake case,
 * while the property name is what the code uses. Small records nest inside a `fetch...` record,
 * which in turn sits under `data` in a response class. The operations name those response classes
 * as their `reply`.
 */
import { reply } from '#/core/operations/reply';
import {
  anyValue,
  boolean,
  dateTime,
  day,
  integer,
  list,
  longText,
  nested,
  shortText,
  string,
} from '#/core/records/fields';
import { record } from '#/core/records/record';
import { UserDetailsDataNetwork } from '#/models/people/replies';

/**
 * Dates are read as date and time here, unlike the month of `MonthlyList`, which is a plain day.
 */
export class DurationFilter extends record('DurationFilter', {
  durationName: string('duration_name'),
  id: integer('id'),
  startDate: dateTime('start_date'),
  endDate: dateTime('end_date'),
}) {}

/**
 * The model replaces a missing id by -1 and holds the name as a plain string.
 */
export class LocationFilter extends record('LocationFilter', {
  companySiteId: integer('company_site_id'),
  siteName: shortText('site_name'),
}) {}

export class DepartmentFilter extends record('DepartmentFilter', {
  companyDepartmentId: integer('company_department_id'),
  departmentName: shortText('department_name'),
}) {}

/** A type of action that earns credits. */
export class ActionFilter extends record('ActionFilter', {
  eventName: shortText('event_name'),
  eventCode: string('event_code'),
}) {}

/**
 * Groups the choices for all four kinds of filter, so that one request fills them together.
 */
export class FetchLeaderBoardFilters extends record('FetchLeaderBoardFilters', {
  success: integer('success'),
  durationFilters: list(DurationFilter, 'duration_filters'),
  locationFilters: list(LocationFilter, 'location_filters'),
  departmentFilters: list(DepartmentFilter, 'department_filters'),
  actionFilters: list(ActionFilter, 'action_filters'),
}) {}

/**
 * The operation reads `data.fetchLeaderBoardFilters` and hands it to the mapper whole, including
 * `success`.
 */
export class LeaderboardFilterResponse extends reply(
  'LeaderboardFilterResponse',
  'DataFilterResponse',
  {
    fetchLeaderBoardFilters: nested(FetchLeaderBoardFilters, 'fetchLeaderBoardFilters'),
  },
) {}

/**
 * Describes a person in the overall ranking, the signed-in user's own entry and a monthly winner.
 * `rank` accepts any type, and `toOverAllUserModel` converts it to text.
 */
export class LeaderBoardUserResponse extends record('LeaderBoardUserResponse', {
  userId: integer('user_id'),
  karma: string('karma'),
  rank: anyValue('rank'),
  employeeDetails: nested(UserDetailsDataNetwork, 'employee_details'),
}) {}

/** The winners of a month. */
export class MonthlyList extends record('MonthlyList', {
  monthName: day('month_name'),
  userList: list(LeaderBoardUserResponse, 'user_list'),
}) {}

/**
 * The query for monthly winners passes on `monthlyList` alone, one entry for each month.
 */
export class FetchMonthlyWinnerList extends record('FetchMonthlyWinnerList', {
  success: integer('success'),
  monthlyList: list(MonthlyList, 'monthly_list'),
}) {}

export class LeaderboardMonthlyWinnerResponse extends reply(
  'LeaderboardMonthlyWinnerResponse',
  'DataMonthlyWinner',
  {
    fetchMonthlyWinnerList: nested(FetchMonthlyWinnerList, 'fetchMonthlyWinnerList'),
  },
) {}

/**
 * Differs from `LeaderBoardUserResponse` in two ways: `employee_details` is a list, and `rank` is
 * already a string. This is why it needs a separate class and mapper.
 */
export class CurrentMonthWinnerUserListResponse extends record(
  'CurrentMonthWinnerUserListResponse',
  {
    userId: integer('user_id'),
    karma: string('karma'),
    rank: string('rank'),
    employeeDetails: list(UserDetailsDataNetwork, 'employee_details'),
  },
) {}

/**
 * The operation maps only the entries in `data`.
 */
export class FetchHomeLeaderboardDetail extends record('FetchHomeLeaderboardDetail', {
  success: integer('success'),
  data: list(CurrentMonthWinnerUserListResponse, 'data'),
  loggedinUser: nested(CurrentMonthWinnerUserListResponse, 'loggedin_user'),
}) {}

export class CurrentMonthWinnerResponse extends reply(
  'CurrentMonthWinnerResponse',
  'CurrentMonthWinnerData',
  {
    fetchHomeLeaderboardDetail: nested(FetchHomeLeaderboardDetail, 'fetchHomeLeaderboardDetail'),
  },
) {}

/**
 * Holds the rows of the ranking and, apart from them, the entry of the signed-in user.
 * `getRanking` discards the whole record unless `success` is 1, so both parts depend on that
 * value.
 */
export class FetchOverallLeaderBoard extends record('FetchOverallLeaderBoard', {
  success: integer('success'),
  data: list(LeaderBoardUserResponse, 'data'),
  loggedinUser: nested(LeaderBoardUserResponse, 'loggedin_user'),
}) {}

/**
 * Shared by `getOverallLeaderboard`, which takes the rows, and `fetchLoggedInUser`, which takes
 * the single entry.
 */
export class OverAllLeaderboardResponse extends reply('OverAllLeaderboardResponse', 'DataOverAll', {
  fetchOverallLeaderBoard: nested(FetchOverallLeaderBoard, 'fetchOverallLeaderBoard'),
}) {}

/**
 * Stays in the reply: `LeaderboardEventModel` excludes the field that holds it.
 */
export class ActivityMessageIdRequiredParams extends record('ActivityMessageIdRequiredParams', {
  awardName: shortText('award_name'),
}) {}

/** An action that earns credits. */
export class EventResponse extends record('EventResponse', {
  eventId: integer('event_id'),
  feature: string('feature'),
  groupId: integer('group_id'),
  groupName: shortText('group_name'),
  groupIcon: string('group_icon'),
  groupDescription: longText('group_description'),
  activity: string('activity'),
  activityMessageIdRequiredParams: nested(
    ActivityMessageIdRequiredParams,
    'activity_message_id_required_params',
  ),
  karma: string('karma'),
  companyId: integer('company_id'),
  status: integer('status'),
}) {}

/**
 * Only `data` reaches the models; `success` and `message` end here.
 */
export class FetchEventList extends record('FetchEventList', {
  success: integer('success'),
  message: string('message'),
  data: list(EventResponse, 'data'),
}) {}

export class FetchRole extends record('FetchRole', {
  status: boolean('status'),
  access: boolean('access'),
}) {}

/**
 * Carries two independent results in one reply. `fetchEventList` in the operations uses only the
 * list of events.
 */
export class LeaderboardHelpResponse extends reply('LeaderboardHelpResponse', 'DataHelpResponse', {
  fetchEventList: nested(FetchEventList, 'fetchEventList'),
  fetchRole: nested(FetchRole, 'fetchRole'),
}) {}
