import { formatTime, parseTime, type TimeValue } from '#/core/format/dates';
import { AppMessages } from '#/messages/appMessages';

/**
 * Formats a time with a pattern, in the language of the app. Returns an empty string if there is no
 * time.
 */
export function formatDate(value: TimeValue, pattern: string): string {
  const time = parseTime(value);
  return time ? formatTime(time, pattern, AppMessages.current.tag) : '';
}

/** Formats the calendar day of a backend time, without converting its time zone. */
export function formatServerDate(value: string, pattern = 'dd MMM, yyyy'): string {
  return formatDate(value.split('T', 1)[0], pattern);
}
