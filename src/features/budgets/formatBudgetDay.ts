import { parseTime } from '#/core/format/dates';
import { formatDate, formatServerDate } from '#/views/format/dates';

/**
 * A day from which or until which a budget can be spent. The service may write it as its first or last second
 * at the company's own place. Greenwich has another day then: written back like that, it would move with every
 * save.
 */
export function formatBudgetDay(value: string, pattern: string): string {
  const time = parseTime(value);
  return time && isMidnight(time) ? formatDate(time, pattern) : formatServerDate(value, pattern);
}

/** Not always 0:00: where clocks go forward at midnight, that day begins at 1:00. */
function isMidnight(time: Date): boolean {
  const dayAfter = (milliseconds: number) => new Date(time.getTime() + milliseconds).getDate();
  return dayAfter(-1000) !== dayAfter(1000);
}
