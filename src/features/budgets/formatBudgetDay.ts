import { readTime } from '#/core/format/dates';
import { formatDate, formatServerDate } from '#/views/format/dates';

/**
 * A day from which or until which a budget can be spent. The service may write it as midnight at the company's
 * own place. Greenwich still has the day before then: written back like that, it would move with every save.
 */
export function formatBudgetDay(value: string, pattern: string): string {
  const time = readTime(value);
  const beginsHere = time?.getHours() === 0 && time.getMinutes() === 0;
  return beginsHere ? formatDate(time, pattern) : formatServerDate(value, pattern);
}
