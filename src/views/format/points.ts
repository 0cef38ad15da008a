import { type AmountOptions, decimalAmountText } from '#/core/format/amounts';
import { cachedFormatter } from '#/core/format/cachedFormatter';
import { AppMessages } from '#/messages/appMessages';

const numberFormatter = cachedFormatter(Intl.NumberFormat);

/**
 * Formats points with thousands separators. Returns an empty string if the value is empty or
 * invalid.
 */
export function formatPointsNumber(points: string): string {
  const count = Number(points);
  if (points === '' || Number.isNaN(count)) return '';
  const { tag } = AppMessages.current;
  // Don't use `Intl` for English: creating its formatter would delay the first page.
  if (tag === 'en') return String(Math.round(count)).replace(/\B(?=(\d{3})+$)/g, ',');
  return formatInLanguage(tag, count, 0);
}

/**
 * Formats a balance, with two decimals unless they are zeros. Uses the separators of the language:
 * in German, "2,450" is less than three.
 */
export function formatBalance(balance: number, options?: AmountOptions): string {
  const english = decimalAmountText(balance, options);
  const { tag } = AppMessages.current;
  if (tag === 'en' || !/[.,]/.test(english)) return english;
  return formatInLanguage(tag, balance, english.includes('.') ? 2 : 0);
}

/** Browsers don't support Khmer and use the English format instead. */
const formatInLanguage = (tag: string, amount: number, decimals: number) =>
  numberFormatter([tag, 'en'], {
    minimumFractionDigits: decimals,
    maximumFractionDigits: decimals,
    useGrouping: 'always',
    numberingSystem: 'latn',
  }).format(amount);

/** Shortens points from 10,000 up to thousands, such as "12k", so that they fit on a card. */
export function formatPointsCompact(points: number): string {
  return points >= 10_000 && points < 10_000_000
    ? `${Math.trunc(points / 1000)}k`
    : formatPointsNumber(String(points));
}
