import { parseTime } from '#/core/format/dates';
import { formatDate, formatServerDate } from '#/views/format/dates';

/**
 * Formats the first or last day of a budget. The backend may send it as the first or last second of
 * that day in the company's time zone. In UTC that can be another date, which would shift the day
 * with every save.
 */
export function formatBudgetDay(value: string, pattern: string): string {
  const time = parseTime(value);
  return time && isMidnight(time) ? formatDate(time, pattern) : formatServerDate(value, pattern);
}

/**
 * Whether the day changes at this time. In some time zones, a day can start at 1:00, because of
 * daylight saving time.
 */
function isMidnight(time: Date): boolean {
  const dayAfter = (milliseconds: number) => new Date(time.getTime() + milliseconds).getDate();
  return dayAfter(-1000) !== dayAfter(1000);
}
