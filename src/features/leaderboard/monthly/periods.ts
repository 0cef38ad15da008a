import { dayText } from '#/core/format/dates';

/** The twelve months before this one, and this one as far as it has come. */
export function periodsAt(now: Date) {
  const [year, month] = [now.getFullYear(), now.getMonth()];
  return {
    pastMonths: {
      startDate: dayText(new Date(year - 1, month, 1)),
      endDate: dayText(new Date(year, month, 0)),
    },
    thisMonth: { startDate: dayText(new Date(year, month, 1)), endDate: dayText(now) },
  };
}
