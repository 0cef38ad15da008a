import { formatTime, parseTime, type TimeValue } from '#/core/format/dates';
import { AppMessages } from '#/messages/appMessages';

/** A time by a pattern, with the names of the app's language; nothing when there is no time. */
export function formatDate(value: TimeValue, pattern: string): string {
  const time = parseTime(value);
  return time ? formatTime(time, pattern, AppMessages.current.tag) : '';
}

/** The calendar day of a server's time, whatever the zone of its clock says. */
export function formatServerDate(value: string, pattern = 'dd MMM, yyyy'): string {
  return formatDate(value.split('T', 1)[0], pattern);
}
