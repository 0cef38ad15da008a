import { cachedFormatter } from './cachedFormatter';

const dateFormatter = cachedFormatter(Intl.DateTimeFormat);

/** What a backend or a record gives as a time: text, or a count since the epoch. */
export type TimeValue = string | number | Date | null | undefined;

/** Counts below this are seconds: as milliseconds they would lie before March 1973. */
const MAX_SECONDS_TIMESTAMP = 1e11;

/**
 * Reads a time. A text without a zone means local time, a count may be in seconds or milliseconds.
 * What is absent or can't be read gives undefined, and so does a count of 0: backends write it for "never".
 */
export function parseTime(value: TimeValue): Date | undefined {
  // A blank text counts as 0 too.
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
  // A date alone would be taken as midnight in Greenwich, which is yesterday in the Americas.
  return new Date(/^\d{4}-\d\d-\d\d$/.test(text) ? `${text}T00:00` : text);
}

/**
 * Writes a local time. The pattern, such as "dd MMM, yyyy", is how English has it. Where it names a
 * month, other languages say the same in their own order; a date of mere numbers is the same in all.
 */
export function formatTime(time: Date, pattern: string, language: string): string {
  return language === 'en' || !pattern.includes('MMM')
    ? formatEnglishTime(time, pattern)
    : formatLocalizedTime(time, pattern, language);
}

/** The day as backends write it, "2024-05-07". */
export const isoDay = (time: Date): string => formatTime(time, 'yyyy-MM-dd', 'en');

/** English names of our own spare the first page the time that the system needs to find its own. */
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

/** Khmer is missing from what browsers know; its dates have the order of the British ones. */
const khmerMonths = 'មករា កុម្ភៈ មីនា មេសា ឧសភា មិថុនា កក្កដា សីហា កញ្ញា តុលា វិច្ឆិកា ធ្នូ'.split(' ');

/** A formatter stays in the time zone in which it was made, and its user may travel. */
const localTimeAsUtc = (time: Date) =>
  Date.UTC(time.getFullYear(), time.getMonth(), time.getDate(), time.getHours(), time.getMinutes());

function formatLocalizedTime(time: Date, pattern: string, language: string): string {
  const isKhmer = language === 'km';
  const has = (field: RegExp) => field.test(pattern);
  // Years and digits are those of the dates that are written in numbers.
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
