import { parseTime, type TimeValue } from '#/core/format/dates';
import { text } from '#/messages/text';
import { currentTime } from './clock';
import { formatDate } from './dates';
import { DAY, formatDuration, formatTimeAgo, HOUR, MINUTE } from './durations';

const SEVEN_WEEKS = 49 * DAY;

/** Returns how many milliseconds ago a time was, or `undefined` if there is no time. */
function millisecondsSince(value: TimeValue): number | undefined {
  const time = parseTime(value);
  return time && currentTime() - time.getTime();
}

/** Formats the age of a post or request: "3 weeks ago". */
export function relativeTimeText(value: TimeValue): string {
  const age = millisecondsSince(value);
  if (age === undefined) return '';
  if (age < MINUTE) return text('just_now');
  if (age < HOUR) return formatTimeAgo(age, 'minute');
  if (age < DAY) return formatTimeAgo(age, 'hour');
  if (age < 8 * DAY) return formatTimeAgo(age, 'day');
  if (age < 31 * DAY) return formatTimeAgo(age, 'week');
  if (age < 366 * DAY) return formatTimeAgo(age, 'month');
  return formatTimeAgo(age, 'year');
}

/** Formats the age of a comment, notification or core value: "5 hrs", or the date after a day. */
export function feedRelativeTimeText(value: TimeValue): string {
  const age = millisecondsSince(value);
  if (age === undefined) return '';
  if (age < MINUTE) return text('just_now');
  if (age < HOUR) return formatDuration(age, 'minute');
  if (age < DAY) return formatDuration(age, 'hour');
  return shortDate(value, age);
}

/** Formats the age of an order or statement: "5 hrs ago", or date and time after a day. */
export function relativeTimeOrDate(value: TimeValue, pattern = 'd MMM yyyy, h:mm a'): string {
  const age = millisecondsSince(value);
  if (age === undefined) return '';
  if (age < MINUTE) return text('just_now');
  if (age < HOUR) return formatTimeAgo(age, 'minute');
  if (age < DAY) return formatTimeAgo(age, 'hour');
  return formatDate(value, pattern);
}

/**
 * Formats the time for which a nomination has been pending ("5 hrs"), or the time since the
 * decision ("5 hrs ago").
 */
export function nominationAgeText(value: TimeValue, isPending: boolean): string {
  const age = millisecondsSince(value);
  if (age === undefined) return '';
  const format = isPending ? formatDuration : formatTimeAgo;
  if (age < MINUTE)
    return isPending ? formatDuration(Math.max(0, age), 'second') : text('just_now');
  if (age < HOUR) return format(age, 'minute');
  if (age < DAY) return format(age, 'hour');
  if (age < 7 * DAY) return format(age, 'day');
  return shortDate(value, age);
}

function shortDate(value: TimeValue, age: number): string {
  return formatDate(value, age < SEVEN_WEEKS ? 'MMM dd' : 'MMM dd, yyyy');
}
