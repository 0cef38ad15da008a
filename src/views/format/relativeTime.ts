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
  const ageMs = millisecondsSince(value);
  if (ageMs === undefined) return '';
  if (ageMs < MINUTE) return text('just_now');
  if (ageMs < HOUR) return formatTimeAgo(ageMs, 'minute');
  if (ageMs < DAY) return formatTimeAgo(ageMs, 'hour');
  if (ageMs < 8 * DAY) return formatTimeAgo(ageMs, 'day');
  if (ageMs < 31 * DAY) return formatTimeAgo(ageMs, 'week');
  if (ageMs < 366 * DAY) return formatTimeAgo(ageMs, 'month');
  return formatTimeAgo(ageMs, 'year');
}

/** Formats the age of a comment, notification or core value: "5 hrs", or the date after a day. */
export function feedRelativeTimeText(value: TimeValue): string {
  const ageMs = millisecondsSince(value);
  if (ageMs === undefined) return '';
  if (ageMs < MINUTE) return text('just_now');
  if (ageMs < HOUR) return formatDuration(ageMs, 'minute');
  if (ageMs < DAY) return formatDuration(ageMs, 'hour');
  return shortDate(value, ageMs);
}

/** Formats the age of an order or statement: "5 hrs ago", or date and time after a day. */
export function relativeTimeOrDate(value: TimeValue, pattern = 'd MMM yyyy, h:mm a'): string {
  const ageMs = millisecondsSince(value);
  if (ageMs === undefined) return '';
  if (ageMs < MINUTE) return text('just_now');
  if (ageMs < HOUR) return formatTimeAgo(ageMs, 'minute');
  if (ageMs < DAY) return formatTimeAgo(ageMs, 'hour');
  return formatDate(value, pattern);
}

/**
 * Formats the time for which a nomination has been pending ("5 hrs"), or the time since the
 * decision ("5 hrs ago").
 */
export function nominationAgeText(value: TimeValue, isPending: boolean): string {
  const ageMs = millisecondsSince(value);
  if (ageMs === undefined) return '';
  const format = isPending ? formatDuration : formatTimeAgo;
  if (ageMs < MINUTE)
    return isPending ? formatDuration(Math.max(0, ageMs), 'second') : text('just_now');
  if (ageMs < HOUR) return format(ageMs, 'minute');
  if (ageMs < DAY) return format(ageMs, 'hour');
  if (ageMs < 7 * DAY) return format(ageMs, 'day');
  return shortDate(value, ageMs);
}

function shortDate(value: TimeValue, ageMs: number): string {
  return formatDate(value, ageMs < SEVEN_WEEKS ? 'MMM dd' : 'MMM dd, yyyy');
}
