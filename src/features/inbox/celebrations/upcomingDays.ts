import { formatTime, isoDay } from '#/core/format/dates';
import { text } from '#/messages/text';

/** Returns the same day in another year. 29 February becomes 1 March if that isn't a leap year. */
const dateInYear = (year: number, date: Date) => new Date(year, date.getMonth(), date.getDate());

/**
 * Returns the next anniversary of a date. It can be yesterday, which may still be today in the time zone of
 * the company.
 */
export function nextOccurrence(date: Date): Date {
  const now = new Date();
  const yesterday = new Date(now.getFullYear(), now.getMonth(), now.getDate() - 1);
  const year = yesterday.getFullYear();
  const day = dateInYear(year, date);
  return day < yesterday ? dateInYear(year + 1, date) : day;
}

/** Returns the heading for a day. Only "tomorrow" is translated. */
export function upcomingDayLabelFor(day: Date): string {
  const now = new Date();
  const tomorrow = new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1);
  if (isoDay(day) === isoDay(now)) return 'Today';
  if (isoDay(day) === isoDay(tomorrow)) return text('tomorrow');
  return formatTime(day, 'EEE, MMM dd', 'en');
}
