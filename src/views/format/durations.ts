import { cachedFormatter } from '#/core/format/cachedFormatter';
import { AppMessages } from '#/messages/appMessages';
import type { MessageKey } from '#/messages/messageTable';
import { text } from '#/messages/text';

const durationFormatter = cachedFormatter(Intl.NumberFormat);
const relativeTimeFormatter = cachedFormatter(Intl.RelativeTimeFormat);

const SECOND = 1000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** Milliseconds of each unit, and its labels in singular and plural. */
const units = {
  second: [SECOND, 'sec', 'sec'],
  minute: [MINUTE, 'min', 'mins'],
  hour: [HOUR, 'hr', 'hrs'],
  day: [DAY, 'day', 'days'],
  week: [7 * DAY, 'week', 'weeks'],
  month: [30 * DAY, 'month', 'months'],
  year: [365 * DAY, 'year', 'years'],
} satisfies Record<string, readonly [length: number, singular: MessageKey, plural: MessageKey]>;
type Unit = keyof typeof units;

const countUnits = (time: number, unit: Unit) => Math.floor(time / units[unit][0]);

/** Formats a duration in whole units, such as "5 hrs". */
export function formatDuration(time: number, unit: Unit): string {
  const count = countUnits(time, unit);
  const language = systemLanguage();
  if (!language) return `${count} ${unitLabel(count, unit)}`;
  return durationFormatter(language, { style: 'unit', unit, unitDisplay: 'long' }).format(count);
}

/** Formats an age in whole units, such as "5 hrs ago". */
export function formatTimeAgo(time: number, unit: Unit): string {
  const language = systemLanguage();
  if (!language) return `${formatDuration(time, unit)} ${text('ago')}`;
  return relativeTimeFormatter(language, {}).format(-countUnits(time, unit), unit);
}

/**
 * Returns the language tag for `Intl`, with Latin digits. Returns `undefined` for English, which
 * has its own abbreviations, and for Khmer, which browsers don't support.
 */
function systemLanguage(): string | undefined {
  const { tag } = AppMessages.current;
  return tag === 'en' || tag === 'km' ? undefined : `${tag}-u-nu-latn`;
}

function unitLabel(count: number, unit: Unit): string {
  // The Khmer messages lack a translation of "year".
  if (unit === 'year' && AppMessages.current.tag === 'km') return 'ឆ្នាំ';
  const [, singular, plural] = units[unit];
  return text(count === 1 ? singular : plural);
}
