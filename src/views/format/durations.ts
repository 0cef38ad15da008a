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

/** The length of each unit, and our words for one and for several. */
const units = {
  second: [SECOND, 'sec', 'sec'],
  minute: [MINUTE, 'min', 'mins'],
  hour: [HOUR, 'hr', 'hrs'],
  day: [DAY, 'day', 'days'],
  week: [7 * DAY, 'week', 'weeks'],
  month: [30 * DAY, 'month', 'months'],
  year: [365 * DAY, 'year', 'years'],
} satisfies Record<string, readonly [length: number, one: MessageKey, several: MessageKey]>;
type Unit = keyof typeof units;

const countUnits = (time: number, unit: Unit) => Math.floor(time / units[unit][0]);

/** A time in whole units: "5 hrs". */
export function formatDuration(time: number, unit: Unit): string {
  const count = countUnits(time, unit);
  const language = systemLanguage();
  if (!language) return `${count} ${unitLabel(count, unit)}`;
  return durationFormatter(language, { style: 'unit', unit, unitDisplay: 'long' }).format(count);
}

/** "5 hrs ago". In many languages "ago" comes first, or the unit ends otherwise. */
export function formatTimeAgo(time: number, unit: Unit): string {
  const language = systemLanguage();
  if (!language) return `${formatDuration(time, unit)} ${text('ago')}`;
  return relativeTimeFormatter(language, {}).format(-countUnits(time, unit), unit);
}

/** For `Intl`, with the digits of our messages. English has our words, Khmer browsers don't know. */
function systemLanguage(): string | undefined {
  const { tag } = AppMessages.current;
  return tag === 'en' || tag === 'km' ? undefined : `${tag}-u-nu-latn`;
}

function unitLabel(count: number, unit: Unit): string {
  // No message has it: "year" is English in every language.
  if (unit === 'year' && AppMessages.current.tag === 'km') return 'ឆ្នាំ';
  const [, one, several] = units[unit];
  return text(count === 1 ? one : several);
}
