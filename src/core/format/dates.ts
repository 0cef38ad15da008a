/** What a backend or a record gives as a time: text, or a count since the epoch. */
export type TimeValue = string | number | Date | null | undefined;

/** Counts below this are seconds: as milliseconds they would lie before March 1973. */
const LARGEST_COUNT_OF_SECONDS = 1e11;

/**
 * Reads a time. A text without a zone means local time, a count may be in seconds or milliseconds.
 * What is absent or can't be read gives undefined.
 */
export function readTime(value: TimeValue): Date | undefined {
  if (value === null || value === undefined || value === '') return undefined;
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
 * Writes a local time by a pattern such as "dd MMM, yyyy": the order is the pattern's, the names
 * are those of the language.
 */
export function formatTime(time: Date, pattern: string, language: string): string {
  return pattern.replace(/d+|M+|y+|E+|H+|h+|m+|s+|a/g, (field) => {
    switch (field) {
      case 'MMM':
      case 'MMMM':
        return monthName(time, field === 'MMM' ? 'short' : 'long', language);
      case 'EEE':
      case 'EEEE':
        return part(time, 'weekday', { weekday: field === 'EEE' ? 'short' : 'long' }, language);
      case 'a':
        return part(time, 'dayPeriod', { hour: 'numeric', hour12: true }, language);
      default:
        return String(numberFor(field, time)).padStart(field.length, '0');
    }
  });
}

function numberFor(field: string, time: Date): number {
  switch (field[0]) {
    case 'd':
      return time.getDate();
    case 'M':
      return time.getMonth() + 1;
    case 'y':
      return time.getFullYear();
    case 'H':
      return time.getHours();
    case 'h':
      return time.getHours() % 12 || 12;
    case 'm':
      return time.getMinutes();
    default:
      return time.getSeconds();
  }
}

/**
 * Many texts have English dates in every language. Names that stand here spare the first page the time
 * that the system needs to find its own.
 */
const englishMonths =
  'January February March April May June July August September October November December'.split(
    ' ',
  );

/** Many languages inflect a month that stands beside a day; some only number it there. */
function monthName(time: Date, month: 'short' | 'long', language: string): string {
  if (language === 'en') {
    const name = englishMonths[time.getMonth()] ?? '';
    return month === 'long' ? name : name.slice(0, 3);
  }
  const besideDay = part(time, 'month', { month, day: 'numeric' }, language);
  return /\p{Letter}/u.test(besideDay)
    ? besideDay
    : new Intl.DateTimeFormat(language, { month }).format(time);
}

function part(
  time: Date,
  type: Intl.DateTimeFormatPartTypes,
  options: Intl.DateTimeFormatOptions,
  language: string,
): string {
  const parts = new Intl.DateTimeFormat(language, options).formatToParts(time);
  return parts.find((candidate) => candidate.type === type)?.value ?? '';
}
