import { type AmountOptions, decimalAmountText } from '#/core/format/amounts';
import { cachedFormatter } from '#/core/format/cachedFormatter';
import { AppMessages } from '#/messages/appMessages';

const numberFormatter = cachedFormatter(Intl.NumberFormat);

/** A count of points as the backend writes it, with its thousands apart; nothing for nothing. */
export function formatPointsNumber(points: string): string {
  const count = Number(points);
  if (points === '' || Number.isNaN(count)) return '';
  const { tag } = AppMessages.current;
  // The first page has points, and a browser takes long to learn how even English writes them.
  if (tag === 'en') return String(Math.round(count)).replace(/\B(?=(\d{3})+$)/g, ',');
  return formatInLanguage(tag, count, 0);
}

/**
 * What is left of a budget, with two decimals unless they are zeros. The marks are the language's own:
 * a German takes "2,450" for less than three.
 */
export function formatBalance(balance: number, options?: AmountOptions): string {
  const english = decimalAmountText(balance, options);
  const { tag } = AppMessages.current;
  if (tag === 'en' || !/[.,]/.test(english)) return english;
  return formatInLanguage(tag, balance, english.includes('.') ? 2 : 0);
}

/** Khmer, which browsers don't know, groups as English does. */
const formatInLanguage = (tag: string, amount: number, decimals: number) =>
  numberFormatter([tag, 'en'], {
    minimumFractionDigits: decimals,
    maximumFractionDigits: decimals,
    useGrouping: 'always',
    numberingSystem: 'latn',
  }).format(amount);

/** Whole thousands from 10,000 up, so that the count fits on a card: 12k. */
export function formatPointsCompact(points: number): string {
  return points >= 10_000 && points < 10_000_000
    ? `${Math.trunc(points / 1000)}k`
    : formatPointsNumber(String(points));
}
