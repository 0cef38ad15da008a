import { expect, test } from 'vitest';
import { fetchMonthlyWinners, getOverallLeaderboard } from '#/models/leaderboard/operations';
import { LeaderboardEventModel, OverAllUserModel } from '#/models/leaderboard/records';
import { sortByScore } from './events/sortByScore';
import { selectedChoices, toFilterMap } from './filter/filterChoices';
import { getMonthlyPeriods } from './monthly/periods';
import { podiumRowStartingWith } from './overall/podium';

test.each([
  ['2025-03-15', '2024-03-01 2025-02-28', '2025-03-01 2025-03-15'],
  ['2025-01-10', '2024-01-01 2024-12-31', '2025-01-01 2025-01-10'],
  ['2024-04-01', '2023-04-01 2024-03-31', '2024-04-01 2024-04-01'],
])(
  'on %s, the past months are %s and the current month is %s',
  (today, pastPeriod, currentPeriod) => {
    const { pastMonths, thisMonth } = getMonthlyPeriods(new Date(`${today}T00:30`));
    const periods = [pastMonths, thisMonth].map((period) => Object.values(period).join(' '));
    expect(periods).toEqual([pastPeriod, currentPeriod]);
  },
);

test('all filters apply to the overall ranking, but only places apply to the monthly winners', () => {
  const selectedFilters = { site: '4', department: '', action: 'thanks_given' };
  const filterMap = toFilterMap(selectedFilters);
  expect(selectedChoices(filterMap)).toEqual(selectedFilters);
  expect(toFilterMap(selectedChoices({}))).toEqual({});

  const filters = { filter_site_id: ['4'] };
  const [startDate, endDate] = ['2024-03-01', '2025-02-28'];
  const page = { input: filterMap, page: 1, offset: 10 };
  expect(getOverallLeaderboard.variables?.(page)).toEqual({
    event_code: 'thanks_given',
    filters,
    offset: 10,
    limit: 10,
  });
  expect(fetchMonthlyWinners.variables?.({ startDate, endDate, filterMap })).toEqual({
    start_date: startDate,
    end_date: endDate,
    filters,
  });
  expect(fetchMonthlyWinners.variables?.({ startDate, endDate, filterMap: {} })).toEqual({
    start_date: startDate,
    end_date: endDate,
  });
});

test.each([
  ['1 2 3 4 5', '(1) (2 3) () 4 5'],
  ['1 1 3 4', '(1) (1) (3) 4'],
  ['1 2 2 4', '(1) (2 2) () 4'],
  ['1 2 3 3 3', '(1) (2 3) () 3 3'],
  ['4 5', '4 5'],
])('the ranks %s are laid out as %s', (ranks, expected) => {
  const ranking = ranks.split(' ').map((rank, userId) => new OverAllUserModel({ userId, rank }));
  const layout = ranking.map((entry) => {
    const row = podiumRowStartingWith(entry, ranking);
    return row ? `(${row.map(({ rank }) => rank).join(' ')})` : entry.rank;
  });
  expect(layout.join(' ')).toBe(expected);
});

test('events are sorted by score, with those without a score last', () => {
  const events = ['120', '', '45', '300'].map((karma) => new LeaderboardEventModel({ karma }));
  expect(sortByScore(events).map(({ karma }) => karma)).toEqual(['300', '120', '45', '']);
});
