import { formatTime, isoDay } from '#/core/format/dates';
import { text } from '#/messages/text';

/** The same day and month in a year. Who was born on 29 February celebrates on 1 March in most. */
const dateInYear = (year: number, date: Date) => new Date(year, date.getMonth(), date.getDate());

/**
 * Today or on a day to come: in late December, what January brings is in the next year. Yesterday counts as
 * well, since it may still be today where the company is.
 */
export function nextOccurrence(date: Date): Date {
  const now = new Date();
  const yesterday = new Date(now.getFullYear(), now.getMonth(), now.getDate() - 1);
  const year = yesterday.getFullYear();
  const day = dateInYear(year, date);
  return day < yesterday ? dateInYear(year + 1, date) : day;
}

/** Above those who celebrate on a day that comes; in English everywhere, but for "tomorrow". */
export function upcomingDayLabelFor(day: Date): string {
  const now = new Date();
  const tomorrow = new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1);
  if (isoDay(day) === isoDay(now)) return 'Today';
  if (isoDay(day) === isoDay(tomorrow)) return text('tomorrow');
  return formatTime(day, 'EEE, MMM dd', 'en');
}
