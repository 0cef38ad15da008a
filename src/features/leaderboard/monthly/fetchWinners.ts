import { run } from '#/core/operations/run';
import {
  type FilterMap,
  fetchCurrentMonthWinners,
  fetchMonthlyWinners,
} from '#/models/leaderboard/operations';
import type { MonthlyWinnerListModel, OverAllUserModel } from '#/models/leaderboard/records';
import { getMonthlyPeriods } from './periods';

export interface Winners {
  /**
   * The first day of the current month when the data was loaded. The page may stay open into the
   * next month.
   */
  readonly month: string;
  /** The leaders of the current month. */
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
