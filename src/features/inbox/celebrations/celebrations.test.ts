/*
 * Checks the three celebration lists from the backend's reply to the finished rows, with a fixed
 * clock and stored preferences. The person with id 7 is the user and occurs in the data of all
 * three lists, so each test shows whether the user's own event is kept or left out.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { preferences } from '#/core/preferences/preferences';
import { birthdays, type Celebration, newHires, workAnniversaries } from './celebrations';

const firstPage = { input: undefined, offset: 0, page: 0 };

/**
 * Encodes the id as the loaders expect it: 7 becomes `Nw==`, which has to be decoded before it
 * equals the stored `user_id`.
 */
const colleague = (id: number, event: string, event_date: string, completedYears?: string) => ({
  id: btoa(String(id)),
  name: `Colleague ${id}`,
  event,
  event_date,
  completedYears,
});

beforeEach(async () => {
  // On the evening of 30 December, tomorrow is still in 2024 but 1 January is in the next year.
  // Only `Date` is faked, so real timers keep running.
  vi.useFakeTimers({ now: new Date(2024, 11, 30, 22), toFake: ['Date'] });
  const events = {
    today_events: [
      colleague(7, 'birthday', '1990-12-30'),
      colleague(1, 'birthday', '1984-12-30'),
      // It may still be yesterday in the time zone of the company.
      colleague(8, 'birthday', '1984-12-29'),
      colleague(9, 'birthday', ''),
      colleague(7, 'Work Anniversary', '2023-12-30', '1'),
    ],
    upcoming_events: [
      colleague(2, 'Birthday', '1984-12-31T00:00:00.000Z'),
      colleague(3, 'Birthday', '1984-01-01'),
      colleague(4, 'Birthday', '1985-01-01'),
      colleague(9, 'Birthday', ''),
      colleague(5, 'Work Anniversary', '2022-01-01', '2'),
    ],
    newJoiners: [colleague(7, '', '2024-12-28'), colleague(6, '', '2024-12-27')],
  };
  const response = jsonReply({ data: { getCelebrationsListEncoded: events } });
  new MemoryBackend({ getCelebrationsListEncoded: [response] });
  await preferences().set('user_id', '7');
  await preferences().set('companyName', 'ACME  corp');
  // Vitest calls the returned function after each test.
  return () => vi.useRealTimers();
});

const summarize = (rows: readonly Celebration[]) =>
  rows.map(({ person, heading = '', dateInfo }) => [person.name, heading, dateInfo]);

// Colleague 9 has no date: among today's events this counts as today, among the upcoming ones the
// entry is dropped.
test('groups birthdays by day, also across New Year, and omits the user’s own', async () => {
  expect(summarize(await birthdays(firstPage))).toEqual([
    ['Colleague 1', 'Birthdays Today', '2024-12-30'],
    ['Colleague 8', '', '2024-12-29'],
    ['Colleague 9', '', '2024-12-30'],
    ['Colleague 2', 'Tomorrow', '2024-12-31'],
    ['Colleague 3', 'Wed, Jan 01', '2025-01-01'],
    ['Colleague 4', '', '2025-01-01'],
  ]);
});

// The stored company name has two spaces. Today's row keeps it as it is, while the upcoming row
// has it in title case with one space.
test('includes the user’s own work anniversary', async () => {
  const rows = await workAnniversaries(firstPage);
  expect(rows.map(({ person, description }) => [person.name, description])).toEqual([
    ['Colleague 7', 'completing 1 year at ACME  corp'],
    ['Colleague 5', 'completing 2 years at Acme Corp'],
  ]);
});

test('groups new colleagues by the day on which they joined', async () => {
  expect(summarize(await newHires(firstPage))).toEqual([
    ['Colleague 6', '3 days ago', '2024-12-27'],
  ]);
});
