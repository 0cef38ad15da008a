import { reply } from '#/core/operations/reply';
import {
  anything,
  dateTime,
  day,
  integer,
  list,
  nested,
  prose,
  text,
  truth,
  words,
} from '#/core/records/fields';
import { record } from '#/core/records/record';
import { UserDetailsDataNetwork } from '#/models/people/replies';

export class DurationFilter extends record('DurationFilter', {
  durationName: text('duration_name'),
  id: integer('id'),
  startDate: dateTime('start_date'),
  endDate: dateTime('end_date'),
}) {}

export class LocationFilter extends record('LocationFilter', {
  companySiteId: integer('company_site_id'),
  siteName: words('site_name'),
}) {}

export class DepartmentFilter extends record('DepartmentFilter', {
  companyDepartmentId: integer('company_department_id'),
  departmentName: words('department_name'),
}) {}

/** One kind of credited action. */
export class ActionFilter extends record('ActionFilter', {
  eventName: words('event_name'),
  eventCode: text('event_code'),
}) {}

export class FetchLeaderBoardFilters extends record('FetchLeaderBoardFilters', {
  success: integer('success'),
  durationFilters: list(DurationFilter, 'duration_filters'),
  locationFilters: list(LocationFilter, 'location_filters'),
  departmentFilters: list(DepartmentFilter, 'department_filters'),
  actionFilters: list(ActionFilter, 'action_filters'),
}) {}

export class LeaderboardFilterResponse extends reply(
  'LeaderboardFilterResponse',
  'DataFilterResponse',
  {
    fetchLeaderBoardFilters: nested(FetchLeaderBoardFilters, 'fetchLeaderBoardFilters'),
  },
) {}

export class LeaderBoardUserResponse extends record('LeaderBoardUserResponse', {
  userId: integer('user_id'),
  karma: text('karma'),
  rank: anything('rank'),
  employeeDetails: nested(UserDetailsDataNetwork, 'employee_details'),
}) {}

/** The winners of one month. */
export class MonthlyList extends record('MonthlyList', {
  monthName: day('month_name'),
  userList: list(LeaderBoardUserResponse, 'user_list'),
}) {}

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

export class CurrentMonthWinnerUserListResponse extends record(
  'CurrentMonthWinnerUserListResponse',
  {
    userId: integer('user_id'),
    karma: text('karma'),
    rank: text('rank'),
    employeeDetails: list(UserDetailsDataNetwork, 'employee_details'),
  },
) {}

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

export class FetchOverallLeaderBoard extends record('FetchOverallLeaderBoard', {
  success: integer('success'),
  data: list(LeaderBoardUserResponse, 'data'),
  loggedinUser: nested(LeaderBoardUserResponse, 'loggedin_user'),
}) {}

export class OverAllLeaderboardResponse extends reply('OverAllLeaderboardResponse', 'DataOverAll', {
  fetchOverallLeaderBoard: nested(FetchOverallLeaderBoard, 'fetchOverallLeaderBoard'),
}) {}

export class ActivityMessageIdRequiredParams extends record('ActivityMessageIdRequiredParams', {
  awardName: words('award_name'),
}) {}

/** One action that earns credits. */
export class EventResponse extends record('EventResponse', {
  eventId: integer('event_id'),
  feature: text('feature'),
  groupId: integer('group_id'),
  groupName: words('group_name'),
  groupIcon: text('group_icon'),
  groupDescription: prose('group_description'),
  activity: text('activity'),
  activityMessageIdRequiredParams: nested(
    ActivityMessageIdRequiredParams,
    'activity_message_id_required_params',
  ),
  karma: text('karma'),
  companyId: integer('company_id'),
  status: integer('status'),
}) {}

export class FetchEventList extends record('FetchEventList', {
  success: integer('success'),
  message: text('message'),
  data: list(EventResponse, 'data'),
}) {}

export class FetchRole extends record('FetchRole', {
  status: truth('status'),
  access: truth('access'),
}) {}

export class LeaderboardHelpResponse extends reply('LeaderboardHelpResponse', 'DataHelpResponse', {
  fetchEventList: nested(FetchEventList, 'fetchEventList'),
  fetchRole: nested(FetchRole, 'fetchRole'),
}) {}
