import { AppMessages } from '#/messages/appMessages';

/** A count of points as the backend writes it, with its thousands apart; nothing for nothing. */
export function formatPointsNumber(points: string): string {
  const count = Number(points);
  if (points === '' || Number.isNaN(count)) return '';
  const { tag } = AppMessages.current;
  // The first page has points, and a browser takes long to learn how even English writes them.
  if (tag === 'en') return String(Math.round(count)).replace(/\B(?=(\d{3})+$)/g, ',');
  // Khmer, which browsers don't know, groups as English does.
  return new Intl.NumberFormat([tag, 'en'], {
    maximumFractionDigits: 0,
    useGrouping: 'always',
    numberingSystem: 'latn',
  }).format(count);
}

/** Whole thousands from 10,000 up, so that the count fits on a card: 12k. */
export function formatPointsCompact(points: number): string {
  return points >= 10_000 && points < 10_000_000
    ? `${Math.trunc(points / 1000)}k`
    : formatPointsNumber(String(points));
}
