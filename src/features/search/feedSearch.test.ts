/*
 * Checks how searches follow from one another and which hits pass the fixed filters. The first
 * table compares a search, written out as one line, and its description in the field. The second
 * builds hits of a given age and with given file types and matches them against one filter at a
 * time.
 */
import { expect, test } from 'vitest';
import {
  AttachmentSearchEntity,
  DefaultAttachmentDatumEntity,
  DefaultFeedDatumEntity,
} from '#/models/search/records';
import type { FeedSearch, SearchChoice } from '#/models/search/routes';
import {
  applyFilter,
  describeSearch,
  noFilter,
  searchAllInGroup,
  searchForPerson,
  searchForText,
} from './feedSearch';
import { matchesFilter } from './fixedFilters';

/**
 * The id differs from the name, so the expected texts reveal which of the two was used.
 */
const choice = (name: string): SearchChoice => ({ id: `id of ${name}`, name, picture: '' });
const [amara, tomas, runners] = ['Amara', 'Tomás', 'Runners'].map(choice) as [
  SearchChoice,
  SearchChoice,
  SearchChoice,
];
const start = searchAllInGroup('7');
const byAmara = searchForPerson(start, 'posted', amara);
/**
 * Keeps the relation `posted` of the first search, but replaces its people and its group "7" by
 * those of the filter.
 */
const byBoth = applyFilter(byAmara, { ...noFilter, people: [amara, tomas], groups: [runners] });
const soupByTomas = applyFilter(searchForText(start, 'soup'), {
  ...noFilter,
  people: [tomas],
  groups: [runners],
});

/** Returns a search as text, such as "posted Amara: soup in Runners". */
const toText = ({ by, people, text, groups }: FeedSearch) =>
  `${by ?? 'text'} ${people.map(({ name }) => name)}: ${text} in ${groups.map(({ id }) => id)}`;

// Whether people survive a new text depends on the relation. In `byBoth` they belong to `posted`
// and are dropped, while in `soupByTomas` they are a plain filter and stay. The groups are kept in
// both cases. Removing the last person also removes the relation, so "posted" turns into "text".
test.each([
  ['a text', searchForText(start, ' soup'), 'text :  soup in 7', ' soup'],
  ['a person', byAmara, 'posted Amara:  in 7', 'Amara'],
  ['several people', byBoth, 'posted Amara,Tomás:  in id of Runners', 'Amara, Tomás'],
  [
    'a text after a search by person, without that person',
    searchForText(byBoth, 'soup'),
    'text : soup in id of Runners',
    'soup',
  ],
  [
    'another text with the same filter',
    searchForText(soupByTomas, 'cake'),
    'text Tomás: cake in id of Runners',
    'cake',
  ],
  [
    'everything after the last person was removed',
    applyFilter(byAmara, noFilter),
    'text :  in ',
    '',
  ],
])('searches for %s, and describes this in the field', (_, search, requested, text) => {
  expect(toText(search)).toBe(requested);
  expect(describeSearch(search)).toBe(text);
});

const DAY_MS = 24 * 3_600_000;
/**
 * The creation time is a string of milliseconds, counted back from now. Without types, the hit has
 * no attachments.
 */
const hitFrom = (days: number, ...types: string[]) =>
  new DefaultAttachmentDatumEntity({
    createdAt: String(Date.now() - days * DAY_MS),
    attachments: types.map((type) => new AttachmentSearchEntity({ type })),
  });
const sheet = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';
const letter = 'application/vnd.openxmlformats-officedocument.wordprocessingml.document';

// The ages 6.9 and 7.1 enclose the limit of a week with a margin of 0.1 days, or 2.4 hours, so the
// time a test run takes doesn't matter. One fitting attachment is enough: an image with a letter
// passes as "Documents", a spreadsheet with a CSV file doesn't. A default feed hit fails the date
// filter but passes the type filter.
test.each([
  ['', '', hitFrom(5000), true],
  ['Within 1 week', '', hitFrom(6.9), true],
  ['Within 1 week', '', hitFrom(7.1), false],
  ['Within 1 day', '', new DefaultFeedDatumEntity(), false],
  ['', 'Spreadsheets', hitFrom(1, sheet), true],
  ['', 'Documents', hitFrom(1, sheet, 'text/csv'), false],
  ['', 'Documents', hitFrom(1, 'image/png', letter), true],
  ['', 'Others', hitFrom(1, 'video/mp4'), true],
  ['', 'Images', new DefaultFeedDatumEntity(), true],
])('filters hits by the date "%s" and the type "%s"', (date, type, hit, isMatch) => {
  // Here the id is the name itself, because the fixed filters are told apart by ids such as
  // "Within 1 week". An empty name selects nothing, which turns that filter off.
  const selectedChoices = (name: string) => (name ? [{ ...choice(name), id: name }] : []);
  expect(
    matchesFilter(hit, { ...noFilter, date: selectedChoices(date), type: selectedChoices(type) }),
  ).toBe(isMatch);
});
