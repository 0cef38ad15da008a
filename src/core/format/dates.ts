import { writer } from './writer';

const dates = writer(Intl.DateTimeFormat);

/** What a backend or a record gives as a time: text, or a count since the epoch. */
export type TimeValue = string | number | Date | null | undefined;

/** Counts below this are seconds: as milliseconds they would lie before March 1973. */
const LARGEST_COUNT_OF_SECONDS = 1e11;

/**
 * Reads a time. A text without a zone means local time, a count may be in seconds or milliseconds.
 * What is absent or can't be read gives undefined, and so does a count of 0: backends write it for "never".
 */
export function readTime(value: TimeValue): Date | undefined {
  // A blank text counts as 0 too.
  if (value === null || value === undefined || Number(value) === 0) return undefined;
  const time = value instanceof Date ? value : timeOf(value);
  return Number.isNaN(time.getTime()) ? undefined : time;
}

function timeOf(value: string | number): Date {
  const count = Number(value);
  if (!Number.isNaN(count)) {
    return new Date(Math.abs(count) < LARGEST_COUNT_OF_SECONDS ? count * 1000 : count);
  }
  const words = String(value).trim();
  // A date alone would be taken as midnight in Greenwich, which is yesterday in the Americas.
  return new Date(/^\d{4}-\d\d-\d\d$/.test(words) ? `${words}T00:00` : words);
}

/**
 * Writes a local time. The pattern, such as "dd MMM, yyyy", is how English has it. Where it names a
 * month, other languages say the same in their own order; a date of mere numbers is the same in all.
 */
export function formatTime(time: Date, pattern: string, language: string): string {
  return language === 'en' || !pattern.includes('MMM')
    ? englishTime(time, pattern)
    : timeInWords(time, pattern, language);
}

/** The day as backends write it, "2024-05-07". */
export const dayText = (time: Date): string => formatTime(time, 'yyyy-MM-dd', 'en');

/** English names of our own spare the first page the time that the system needs to find its own. */
const months =
  'January February March April May June July August September October November December'.split(
    ' ',
  );
const days = 'Sunday Monday Tuesday Wednesday Thursday Friday Saturday'.split(' ');

const fields: Record<string, (time: Date) => number | string | undefined> = {
  d: (time) => time.getDate(),
  M: (time) => time.getMonth() + 1,
  MMM: (time) => months[time.getMonth()]?.slice(0, 3),
  MMMM: (time) => months[time.getMonth()],
  y: (time) => time.getFullYear(),
  EEE: (time) => days[time.getDay()]?.slice(0, 3),
  EEEE: (time) => days[time.getDay()],
  H: (time) => time.getHours(),
  h: (time) => time.getHours() % 12 || 12,
  m: (time) => time.getMinutes(),
  s: (time) => time.getSeconds(),
  a: (time) => (time.getHours() < 12 ? 'AM' : 'PM'),
};

function englishTime(time: Date, pattern: string): string {
  return pattern.replace(/([dMyEHhmsa])\1*/g, (field, letter) => {
    const value = (fields[field] ?? fields[letter])?.(time) ?? '';
    return typeof value === 'number' ? String(value).padStart(field.length, '0') : value;
  });
}

/** Khmer is missing from what browsers know; its dates have the order of the British ones. */
const khmerMonths = 'មករា កុម្ភៈ មីនា មេសា ឧសភា មិថុនា កក្កដា សីហា កញ្ញា តុលា វិច្ឆិកា ធ្នូ'.split(' ');

/** A formatter stays in the time zone in which it was made, and its user may travel. */
const asIfInGreenwich = (time: Date) =>
  Date.UTC(time.getFullYear(), time.getMonth(), time.getDate(), time.getHours(), time.getMinutes());

function timeInWords(time: Date, pattern: string, language: string): string {
  const isKhmer = language === 'km';
  const has = (field: RegExp) => field.test(pattern);
  // Years and digits are those of the dates that are written in numbers.
  const locale = isKhmer ? 'en-GB' : `${language}-u-ca-gregory-nu-latn`;
  const format = dates(locale, {
    month: has(/MMMM/) ? 'long' : 'short',
    ...(has(/d/) && { day: 'numeric' }),
    ...(has(/y/) && { year: 'numeric' }),
    ...(has(/E/) && { weekday: has(/EEEE/) ? 'long' : 'short' }),
    ...(has(/h/i) && { hour: 'numeric', minute: '2-digit' }),
    timeZone: 'UTC',
  });
  return format
    .formatToParts(asIfInGreenwich(time))
    .map(({ type, value }) => (isKhmer && type === 'month' ? khmerMonths[time.getMonth()] : value))
    .join('');
}
