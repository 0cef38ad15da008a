/*
 * Serves the leaderboard: the filters on offer, the list of scored actions, the winners of each
 * month, a top ten for a period and the overall ranking. The ranking itself comes from the
 * company's leaderboard module. The handlers here turn the request into its options, with
 * parseLocations for sites and departments and parsePeriod or parseMonths for dates, and then
 * shape the places for the reply. The filter ids offered first are the ones that later requests
 * send back.
 */
import {
  ActionFilter,
  CurrentMonthWinnerResponse,
  CurrentMonthWinnerUserListResponse,
  DepartmentFilter,
  EventResponse,
  LeaderBoardUserResponse,
  LeaderboardFilterResponse,
  LeaderboardHelpResponse,
  LeaderboardMonthlyWinnerResponse,
  LocationFilter,
  MonthlyList,
  OverAllLeaderboardResponse,
} from '#/models/leaderboard/replies';
import { createReply } from '../api/create-reply';
import type { OperationContext, OperationTable } from '../api/operation';
import { userDetailsOf } from '../api/people';
import { getMap, getPage, getText, type Variables } from '../api/variables';
import {
  departmentNames,
  listSites,
  type RankedPerson,
  ranking,
  scoredActionTypes,
} from '../company/leaderboard';

export const operations: OperationTable = {
  'leaderboard_mobile.query.leaderboard_filters_query': (_, { company }) => {
    const now = new Date();
    // The first day of the month at local midnight, the start of the 'This month' filter.
    const month = new Date(now.getFullYear(), now.getMonth(), 1);
    // Turns region codes into English country names, such as 'FR' into 'France', so each site must
    // be a valid region code.
    const countries = new Intl.DisplayNames('en', { type: 'region' });
    // Site and department ids are positions in their lists, counted from 1. They return through
    // parseLocations and go to ranking as numbers, so both sides must keep the same order and
    // counting.
    return createReply(LeaderboardFilterResponse, {
      fetchLeaderBoardFilters: {
        success: 1,
        durationFilters: [
          { id: 1, durationName: 'All time' },
          {
            id: 2,
            durationName: 'This month',
            startDate: month,
            endDate: now,
          },
        ],
        locationFilters: listSites(company).map(
          (site, index) =>
            new LocationFilter({ companySiteId: index + 1, siteName: countries.of(site) }),
        ),
        departmentFilters: departmentNames.map(
          (departmentName, index) =>
            new DepartmentFilter({ companyDepartmentId: index + 1, departmentName }),
        ),
        actionFilters: scoredActionTypes.map(
          ({ code, name }) => new ActionFilter({ eventCode: code, eventName: name }),
        ),
      },
    });
  },

  'leaderboard.query.event_list_query': () =>
    createReply(LeaderboardHelpResponse, {
      fetchEventList: {
        success: 1,
        data: scoredActionTypes.map(
          ({ name, credits }, index) =>
            new EventResponse({
              eventId: index + 1,
              activity: name,
              karma: String(credits),
              status: 1,
            }),
        ),
      },
      fetchRole: { status: true, access: true },
    }),

  'leaderboard_mobile.query.leaderboard_monthly_winnerlist_query': (variables, context) => {
    const months = parseMonths(variables).flatMap(([from, until]) => {
      const winners = ranking(context.company, { ...parseLocations(variables), from, until });
      // The cut counts entries, not ranks, so a month shows at most three people even when more
      // share a rank.
      const userList = winners.slice(0, 3).map((place) => toRankingEntry(place, context));
      // Backends send dates as midnight UTC.
      const monthName = new Date(Date.UTC(from.getFullYear(), from.getMonth()));
      // A month without winners returns an empty array, which flatMap removes, so the app gets no
      // empty headings.
      return userList.length > 0 ? [new MonthlyList({ monthName, userList })] : [];
    });
    return createReply(LeaderboardMonthlyWinnerResponse, {
      fetchMonthlyWinnerList: { success: 1, monthlyList: months },
    });
  },

  'leaderboard.query.home_leaderboarddetails_query': (variables, context) => {
    const [from, until] = parsePeriod(variables);
    const places = ranking(context.company, { ...parseLocations(variables), from, until });
    // Here employeeDetails is a list holding one person, unlike the single object in
    // toRankingEntry, so the two shapes cannot simply be merged.
    const data = places.slice(0, 10).map(
      (place) =>
        new CurrentMonthWinnerUserListResponse({
          userId: place.person.id,
          karma: String(place.credits),
          rank: String(place.rank),
          employeeDetails: [userDetailsOf(place.person, context)],
        }),
    );
    return createReply(CurrentMonthWinnerResponse, {
      fetchHomeLeaderboardDetail: { success: 1, data },
    });
  },

  'leaderboard_mobile.query.overall_leaderboard_query': (variables, context) => {
    const { company, user } = context;
    // An empty code becomes undefined, so that ranking receives no action at all instead of a
    // blank one.
    const action = getText(variables, 'event_code') || undefined;
    // No period is passed, unlike in the two handlers above.
    const places = ranking(company, { ...parseLocations(variables), action });
    // Searches all places before paging, so users see their own entry even when it falls on
    // another page. The comparison is by identity and needs ranking to return the same Person
    // objects as the context. Without a match, the fallback entry has 0 credits and a dash as
    // rank.
    const ownEntry = places.find(({ person }) => person === user);
    return createReply(OverAllLeaderboardResponse, {
      fetchOverallLeaderBoard: {
        success: 1,
        data: getPage(places, variables).map((place) => toRankingEntry(place, context)),
        loggedinUser: toRankingEntry(ownEntry ?? { person: user, credits: 0 }, context),
      },
    });
  },
};

/** A person without credits has no rank. */
const toRankingEntry = (
  { person, credits, rank }: Omit<RankedPerson, 'rank'> & Partial<RankedPerson>,
  context: OperationContext,
) =>
  new LeaderBoardUserResponse({
    userId: person.id,
    karma: String(credits),
    rank: rank ? String(rank) : '–',
    employeeDetails: userDetailsOf(person, context),
  });

function parseLocations(variables: Variables) {
  const filters = getMap(variables, 'filters');
  // A missing or empty list becomes undefined, meaning no filter, rather than a filter that
  // matches nothing. Ids are converted to numbers: ['2', '5'] gives [2, 5].
  const idsIn = (name: string) => {
    const ids = filters[name];
    return Array.isArray(ids) && ids.length > 0 ? ids.map(Number) : undefined;
  };
  return { departmentIds: idsIn('filter_department_id'), siteIds: idsIn('filter_site_id') };
}

/** Returns the start of the first day and the end of the last day. */
function parsePeriod(variables: Variables): [Date, Date] {
  // The added time makes JavaScript read the date in local time. A date alone would be read as UTC
  // and could fall on another day.
  const until = new Date(`${getText(variables, 'end_date')}T00:00`);
  // Moves to the midnight after the last day, so that day is fully included. An end date of 31
  // January becomes 1 February, as setDate rolls over the month.
  until.setDate(until.getDate() + 1);
  return [new Date(`${getText(variables, 'start_date')}T00:00`), until];
}

/** Returns the months of a period, latest first. */
function parseMonths(variables: Variables): [Date, Date][] {
  const [from, until] = parsePeriod(variables);
  const months: [Date, Date][] = [];
  // A period from 1 January to 31 March has 1 April as its end, so the loop runs for January,
  // February and March and stops there.
  for (const month = new Date(from); month < until; month.setMonth(month.getMonth() + 1)) {
    // The loop keeps changing one Date object, so each pair needs its own copy; otherwise all
    // starts would show the final value. Adding at the front puts the latest month first. For
    // December the month number 12 rolls over to January of the next year.
    months.unshift([new Date(month), new Date(month.getFullYear(), month.getMonth() + 1, 1)]);
  }
  return months;
}
