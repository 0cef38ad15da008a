/*
 * Declares the queries of the leaderboard: its filters, the actions that earn credits, the winners
 * of a period and the overall ranking. Each one turns its input into backend variables, and passes
 * the relevant part of the reply to a mapper from `records`. The two winner queries share their
 * variables, and the two ranking queries share their request and the check of its success.
 */
import { pagedQuery, query } from '#/core/operations/operation';
import { rejectionIn } from '#/core/operations/rejection';
import {
  OverAllUserModel,
  toLeaderboardEventModel,
  toLeaderboardFilterModel,
  toMonthlyWinnerListModel,
  toOverAllUserModel,
  toOverAllUserModelFromCurrentMonthWinner,
} from './records';
import {
  CurrentMonthWinnerResponse,
  LeaderboardFilterResponse,
  LeaderboardHelpResponse,
  LeaderboardMonthlyWinnerResponse,
  OverAllLeaderboardResponse,
} from './replies';

/** The filters of the leaderboard. Missing ones don't filter. */
export interface FilterMap {
  readonly filter_department_id?: readonly string[];
  readonly filter_site_id?: readonly string[];
  readonly event_code?: string;
}

/**
 * Wraps the department and site filters in a `filters` object. Departments ["4"] without sites
 * give { filters: { filter_department_id: ["4"] } }. With neither, the result is empty, so that
 * spreading it adds no `filters` key. An empty array still counts as a filter and is sent.
 * `event_code` isn't handled here.
 */
function locationFilters({ filter_department_id, filter_site_id }: FilterMap) {
  const filters = {
    ...(filter_department_id && { filter_department_id }),
    ...(filter_site_id && { filter_site_id }),
  };
  return Object.keys(filters).length > 0 ? { filters } : {};
}

export const fetchFilters = query({
  tag: 'leaderboard_mobile',
  query: 'leaderboard_mobile.query.leaderboard_filters_query',
  variables: () => ({}),
  reply: LeaderboardFilterResponse,
  result: (reply) => toLeaderboardFilterModel(reply?.data?.fetchLeaderBoardFilters),
  rejection: rejectionIn,
});

/** Loads the actions that earn credits. */
export const fetchEventList = query({
  tag: 'leaderboard',
  query: 'leaderboard.query.event_list_query',
  variables: () => ({}),
  reply: LeaderboardHelpResponse,
  result: (reply) => toLeaderboardEventModel.list(reply?.data?.fetchEventList?.data),
});

/** A period between two dates such as "2024-03-05". */
interface Period {
  readonly startDate: string;
  readonly endDate: string;
  readonly filterMap: FilterMap;
}

/**
 * Ignores `event_code`, so the winner queries filter by department and site only.
 */
const periodVariables = ({ startDate, endDate, filterMap }: Period) => ({
  start_date: startDate,
  end_date: endDate,
  ...locationFilters(filterMap),
});

export const fetchMonthlyWinners = query({
  tag: 'leaderboard_mobile',
  query: 'leaderboard_mobile.query.leaderboard_monthly_winnerlist_query',
  variables: periodVariables,
  reply: LeaderboardMonthlyWinnerResponse,
  result: (reply) =>
    toMonthlyWinnerListModel.list(reply?.data?.fetchMonthlyWinnerList?.monthlyList),
});

export const fetchCurrentMonthWinners = query({
  tag: 'leaderboard',
  query: 'leaderboard.query.home_leaderboarddetails_query',
  variables: periodVariables,
  reply: CurrentMonthWinnerResponse,
  result: (reply) =>
    toOverAllUserModelFromCurrentMonthWinner.list(reply?.data?.fetchHomeLeaderboardDetail?.data),
});

const overallOptions = {
  tag: 'leaderboard_mobile',
  query: 'leaderboard_mobile.query.overall_leaderboard_query',
  reply: OverAllLeaderboardResponse,
};

/**
 * Returns the ranking only if the backend reports `success` as 1. Any other value, or a missing
 * part of the reply, gives undefined, which both ranking queries have to handle.
 */
function getRanking(reply: OverAllLeaderboardResponse | undefined) {
  const ranking = reply?.data?.fetchOverallLeaderBoard;
  return ranking?.success === 1 ? ranking : undefined;
}

export const getOverallLeaderboard = pagedQuery({
  ...overallOptions,
  // The event code goes beside `filters`, not inside it.
  variables: (filterMap: FilterMap) => ({
    ...(filterMap.event_code !== undefined && { event_code: filterMap.event_code }),
    ...locationFilters(filterMap),
  }),
  result: (reply) => toOverAllUserModel.list(getRanking(reply)?.data),
});

/** Loads the position of the signed-in user in the leaderboard. */
export const fetchLoggedInUser = query({
  ...overallOptions,
  // The reply carries the user's own entry apart from the rows, so this first page suffices and
  // its rows are ignored.
  variables: () => ({ offset: 0, limit: 10 }),
  result: (reply) => {
    const ranking = getRanking(reply);
    // The fallback doesn't pass through the mapper, so the substitutes for a missing id and rank
    // don't apply to it.
    return ranking ? toOverAllUserModel(ranking.loggedinUser) : new OverAllUserModel();
  },
});
