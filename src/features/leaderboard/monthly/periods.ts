import { isoDay } from '#/core/format/dates';

/** The twelve months before this one, and this one as far as it has come. */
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
