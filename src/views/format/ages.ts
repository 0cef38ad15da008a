import { readTime, type TimeValue } from '#/core/format/dates';
import type { MessageKey } from '#/messages/table';
import { text } from '#/messages/text';
import { formatDate } from './dates';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const SEVEN_WEEKS = 49 * DAY;

/** How long ago a time was, in milliseconds; undefined when there is no time. */
function ageOf(value: TimeValue): number | undefined {
  const time = readTime(value);
  return time && Date.now() - time.getTime();
}

function counted(amount: number, one: MessageKey, many: MessageKey): string {
  const whole = Math.floor(amount);
  return `${whole} ${text(whole === 1 ? one : many)}`;
}

const minutes = (age: number) => counted(age / MINUTE, 'min', 'mins');
const hours = (age: number) => counted(age / HOUR, 'hr', 'hrs');
const days = (age: number) => counted(age / DAY, 'day', 'days');
const ago = (span: string) => `${span} ${text('ago')}`;

/** On the cards of the feed and on requests: "3 weeks ago". */
export function relativeTimeText(value: TimeValue): string {
  const age = ageOf(value);
  if (age === undefined) return '';
  if (age < MINUTE) return text('just_now');
  if (age < HOUR) return ago(minutes(age));
  if (age < DAY) return ago(hours(age));
  if (age < 8 * DAY) return ago(days(age));
  if (age < 31 * DAY) return ago(counted(age / DAY / 7, 'week', 'weeks'));
  if (age < 366 * DAY) return ago(counted(age / DAY / 30, 'month', 'months'));
  return ago(counted(age / DAY / 365, 'year', 'years'));
}

/** On comments, notifications and core values: "5 hrs", after a day the date. */
export function feedRelativeTimeText(value: TimeValue): string {
  const age = ageOf(value);
  if (age === undefined) return '';
  if (age < MINUTE) return text('just_now');
  if (age < HOUR) return minutes(age);
  if (age < DAY) return hours(age);
  return shortDate(value, age);
}

/** On orders and statements: "5 hrs ago", after a day the date with its time. */
export function relativeTimeOrDate(value: TimeValue): string {
  const age = ageOf(value);
  if (age === undefined) return '';
  if (age < MINUTE) return text('just_now');
  if (age < HOUR) return ago(minutes(age));
  if (age < DAY) return ago(hours(age));
  return formatDate(value, 'd MMM yyyy, h:mm a');
}

/** On nominations: how long one has been waiting ("40 sec"), or how long ago it was decided. */
export function nominationRelativeTime(value: TimeValue, isPending: boolean): string {
  const age = ageOf(value);
  if (age === undefined) return '';
  const said = isPending ? (span: string) => span : ago;
  if (age < MINUTE) {
    return isPending ? counted(Math.max(0, age) / SECOND, 'sec', 'sec') : text('just_now');
  }
  if (age < HOUR) return said(minutes(age));
  if (age < DAY) return said(hours(age));
  if (age < 7 * DAY) return said(days(age));
  return shortDate(value, age);
}

function shortDate(value: TimeValue, age: number): string {
  return formatDate(value, age < SEVEN_WEEKS ? 'MMM dd' : 'MMM dd, yyyy');
}
