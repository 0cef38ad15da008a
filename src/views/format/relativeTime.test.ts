import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AppMessages } from '#/messages/appMessages';
import { formatBalance, formatPointsCompact, formatPointsNumber } from './points';
import {
  feedRelativeTimeText,
  nominationAgeText,
  relativeTimeOrDate,
  relativeTimeText,
} from './relativeTime';

const NOW = new Date(2024, 5, 30, 12);
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

beforeEach(() => {
  vi.useFakeTimers({ now: NOW });
});
afterEach(() => {
  vi.useRealTimers();
});

test.each([
  [-5 * MINUTE, 'Just Now', 'Just Now', 'Just Now', '0 sec', 'Just Now'],
  [59_000, 'Just Now', 'Just Now', 'Just Now', '59 sec', 'Just Now'],
  [MINUTE, '1 min ago', '1 min', '1 min ago', '1 min', '1 min ago'],
  [3 * HOUR - 1, '2 hrs ago', '2 hrs', '2 hrs ago', '2 hrs', '2 hrs ago'],
  [DAY, '1 day ago', 'Jun 29', '29 Jun 2024, 12:00 PM', '1 day', '1 day ago'],
  [7 * DAY, '7 days ago', 'Jun 23', '23 Jun 2024, 12:00 PM', 'Jun 23', 'Jun 23'],
  [8 * DAY, '1 week ago', 'Jun 22', '22 Jun 2024, 12:00 PM', 'Jun 22', 'Jun 22'],
  [31 * DAY, '1 month ago', 'May 30', '30 May 2024, 12:00 PM', 'May 30', 'May 30'],
  [
    49 * DAY,
    '1 month ago',
    'May 12, 2024',
    '12 May 2024, 12:00 PM',
    'May 12, 2024',
    'May 12, 2024',
  ],
  [
    365 * DAY,
    '12 months ago',
    'Jul 01, 2023',
    '1 Jul 2023, 12:00 PM',
    'Jul 01, 2023',
    'Jul 01, 2023',
  ],
  [
    366 * DAY,
    '1 year ago',
    'Jun 30, 2023',
    '30 Jun 2023, 12:00 PM',
    'Jun 30, 2023',
    'Jun 30, 2023',
  ],
])('formats a time %d ms ago', (age, card, comment, order, waiting, decided) => {
  const time = NOW.getTime() - age;
  expect(relativeTimeText(time)).toBe(card);
  expect(feedRelativeTimeText(time)).toBe(comment);
  expect(relativeTimeOrDate(time)).toBe(order);
  expect(nominationAgeText(time, true)).toBe(waiting);
  expect(nominationAgeText(time, false)).toBe(decided);
});

test.each([
  ['de', 'vor 2 Stunden', '2 Stunden'],
  ['es', 'hace 2 horas', '2 horas'],
  ['ar', 'قبل ساعتين', 'ساعتان'],
  ['ja', '2 時間前', '2 時間'],
  ['km', '2 ម៉ោង មុន', '2 ម៉ោង'],
])('formats an age of two hours in "%s"', async (locale, card, comment) => {
  await AppMessages.load(locale);
  const time = NOW.getTime() - 2 * HOUR;
  expect([relativeTimeText(time), feedRelativeTimeText(time)]).toEqual([card, comment]);
  await AppMessages.load('en');
});

test('returns an empty string for a missing time', () => {
  expect([relativeTimeText(''), feedRelativeTimeText(undefined)]).toEqual(['', '']);
});

test.each([
  [-1500, '-1,500'],
  [9999, '9,999'],
  [10_000, '10k'],
  [12_999, '12k'],
  [10_000_000, '10,000,000'],
])('shortens %d points to %s', (points, text) => {
  expect(formatPointsCompact(points)).toBe(text);
});

test('returns an empty string if there are no points', () => {
  expect(formatPointsNumber('')).toBe('');
});

test.each([
  ['en', '2,450', '250.50', '1500'],
  ['de', '2.450', '250,50', '1500'],
  ['ar', '2,450', '250.50', '1500'],
])('formats a balance with the separators of "%s"', async (locale, whole, fraction, plain) => {
  await AppMessages.load(locale);
  expect(formatBalance(2450)).toBe(whole);
  expect(formatBalance(250.5)).toBe(fraction);
  expect(formatBalance(1500, { withoutSeparators: true })).toBe(plain);
  await AppMessages.load('en');
});
