import { run } from '#/core/operations/run';
import {
  type FilterMap,
  fetchCurrentMonthWinners,
  fetchMonthlyWinners,
} from '#/models/leaderboard/operations';
import type { MonthlyWinnerListModel, OverAllUserModel } from '#/models/leaderboard/records';
import { getMonthlyPeriods } from './periods';

export interface Winners {
  /** The first day of the month in which they were asked for: a page may stay open into the next one. */
  readonly month: string;
  /** Who leads this month, which is not over yet. */
  readonly current: readonly OverAllUserModel[];
  readonly past: readonly MonthlyWinnerListModel[];
}

export async function fetchWinners(filterMap: FilterMap): Promise<Winners> {
  const { pastMonths, thisMonth } = getMonthlyPeriods(new Date());
  const [past, current] = await Promise.all([
    run(fetchMonthlyWinners, { ...pastMonths, filterMap }),
    run(fetchCurrentMonthWinners, { ...thisMonth, filterMap }),
  ]);
  return { month: thisMonth.startDate, past, current };
}
