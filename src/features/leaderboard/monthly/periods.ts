import { isoDay } from '#/core/format/dates';

/** Returns the twelve months before the current one, and the current month until today. */
export function getMonthlyPeriods(now: Date) {
  const [year, month] = [now.getFullYear(), now.getMonth()];
  return {
    pastMonths: {
      startDate: isoDay(new Date(year - 1, month, 1)),
      endDate: isoDay(new Date(year, month, 0)),
    },
    thisMonth: { startDate: isoDay(new Date(year, month, 1)), endDate: isoDay(now) },
  };
}
