import { cachedFormatter } from './cachedFormatter';

const dateFormatter = cachedFormatter(Intl.DateTimeFormat);

export type TimeValue = string | number | Date | null | undefined;

/**
 * Timestamps below this are in seconds. In milliseconds, they would mean a time before March 1973.
 */
const MAX_SECONDS_TIMESTAMP = 1e11;

/**
 * Parses a time. Strings without a time zone mean local time, and timestamps can be in seconds or
 * milliseconds. Returns `undefined` for missing and invalid values, and for 0, which backends use
 * for "never".
 */
export function parseTime(value: TimeValue): Date | undefined {
  // `Number` also returns 0 for an empty string.
  if (value === null || value === undefined || Number(value) === 0) return undefined;
  const time = value instanceof Date ? value : toDate(value);
  return Number.isNaN(time.getTime()) ? undefined : time;
}

function toDate(value: string | number): Date {
  const count = Number(value);
  if (!Number.isNaN(count)) {
    return new Date(Math.abs(count) < MAX_SECONDS_TIMESTAMP ? count * 1000 : count);
  }
  const text = String(value).trim();
  // `Date` parses a date without a time as midnight in UTC, which is the previous day in America.
  return new Date(/^\d{4}-\d\d-\d\d$/.test(text) ? `${text}T00:00` : text);
}

/**
 * Formats a local time. The pattern, such as "dd MMM, yyyy", applies to English. If it contains the
 * name of a month, other languages use their own order. Dates that consist of numbers are the same
 * in all languages.
 */
export function formatTime(time: Date, pattern: string, language: string): string {
  return language === 'en' || !pattern.includes('MMM')
    ? formatEnglishTime(time, pattern)
    : formatLocalizedTime(time, pattern, language);
}

/** Returns the local date in ISO format, such as "2024-05-07". */
export const isoDay = (time: Date): string => formatTime(time, 'yyyy-MM-dd', 'en');

/** English names are included, because creating an `Intl` formatter would delay the first page. */
const monthNames =
  'January February March April May June July August September October November December'.split(
    ' ',
  );
const dayNames = 'Sunday Monday Tuesday Wednesday Thursday Friday Saturday'.split(' ');

const patternFields: Record<string, (time: Date) => number | string | undefined> = {
  d: (time) => time.getDate(),
  M: (time) => time.getMonth() + 1,
  MMM: (time) => monthNames[time.getMonth()]?.slice(0, 3),
  MMMM: (time) => monthNames[time.getMonth()],
  y: (time) => time.getFullYear(),
  EEE: (time) => dayNames[time.getDay()]?.slice(0, 3),
  EEEE: (time) => dayNames[time.getDay()],
  H: (time) => time.getHours(),
  h: (time) => time.getHours() % 12 || 12,
  m: (time) => time.getMinutes(),
  s: (time) => time.getSeconds(),
  a: (time) => (time.getHours() < 12 ? 'AM' : 'PM'),
};

function formatEnglishTime(time: Date, pattern: string): string {
  return pattern.replace(/([dMyEHhmsa])\1*/g, (field, character) => {
    const value = (patternFields[field] ?? patternFields[character])?.(time) ?? '';
    return typeof value === 'number' ? String(value).padStart(field.length, '0') : value;
  });
}

/**
 * Browsers don't know the names of months in Khmer. Its dates have the same order as in British
 * English.
 */
const khmerMonths = 'មករា កុម្ភៈ មីនា មេសា ឧសភា មិថុនា កក្កដា សីហា កញ្ញា តុលា វិច្ឆិកា ធ្នូ'.split(' ');

/**
 * Returns the local time as if it were UTC. Cached formatters use UTC, because they would keep
 * their time zone when the user travels.
 */
const localTimeAsUtc = (time: Date) =>
  Date.UTC(time.getFullYear(), time.getMonth(), time.getDate(), time.getHours(), time.getMinutes());

function formatLocalizedTime(time: Date, pattern: string, language: string): string {
  const isKhmer = language === 'km';
  const has = (field: RegExp) => field.test(pattern);
  // Use the Gregorian calendar and Latin digits, as in numeric dates.
  const locale = isKhmer ? 'en-GB' : `${language}-u-ca-gregory-nu-latn`;
  const format = dateFormatter(locale, {
    month: has(/MMMM/) ? 'long' : 'short',
    ...(has(/d/) && { day: 'numeric' }),
    ...(has(/y/) && { year: 'numeric' }),
    ...(has(/E/) && { weekday: has(/EEEE/) ? 'long' : 'short' }),
    ...(has(/h/i) && { hour: 'numeric', minute: '2-digit' }),
    timeZone: 'UTC',
  });
  return format
    .formatToParts(localTimeAsUtc(time))
    .map(({ type, value }) => (isKhmer && type === 'month' ? khmerMonths[time.getMonth()] : value))
    .join('');
}
