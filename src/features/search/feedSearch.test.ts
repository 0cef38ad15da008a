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

const choice = (name: string): SearchChoice => ({ id: `id of ${name}`, name, picture: '' });
const [amara, tomas, runners] = ['Amara', 'Tomás', 'Runners'].map(choice) as [
  SearchChoice,
  SearchChoice,
  SearchChoice,
];
const start = searchAllInGroup('7');
const byAmara = searchForPerson(start, 'posted', amara);
const byBoth = applyFilter(byAmara, { ...noFilter, people: [amara, tomas], groups: [runners] });
const soupOfTomas = applyFilter(searchForText(start, 'soup'), {
  ...noFilter,
  people: [tomas],
  groups: [runners],
});

/** "posted by Amara: soup in Runners" */
const told = ({ by, people, text, groups }: FeedSearch) =>
  `${by ?? 'text'} ${people.map(({ name }) => name)}: ${text} in ${groups.map(({ id }) => id)}`;

test.each([
  ['a text', searchForText(start, ' soup'), 'text :  soup in 7', ' soup'],
  ['a person', byAmara, 'posted Amara:  in 7', 'Amara'],
  ['several people', byBoth, 'posted Amara,Tomás:  in id of Runners', 'Amara, Tomás'],
  [
    'a text after a person, who is dropped',
    searchForText(byBoth, 'soup'),
    'text : soup in id of Runners',
    'soup',
  ],
  [
    'another text in what was narrowed',
    searchForText(soupOfTomas, 'cake'),
    'text Tomás: cake in id of Runners',
    'cake',
  ],
  ['a search without its last person', applyFilter(byAmara, noFilter), 'text :  in ', ''],
])('looks for %s, and the field says so', (_, search, requested, text) => {
  expect(told(search)).toBe(requested);
  expect(describeSearch(search)).toBe(text);
});

const DAY = 24 * 3_600_000;
const hitFrom = (days: number, ...types: string[]) =>
  new DefaultAttachmentDatumEntity({
    createdAt: String(Date.now() - days * DAY),
    attachments: types.map((type) => new AttachmentSearchEntity({ type })),
  });
const sheet = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';
const letter = 'application/vnd.openxmlformats-officedocument.wordprocessingml.document';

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
])('of what is "%s" and "%s" a hit is left as it should be', (date, type, hit, isLeft) => {
  const selected = (name: string) => (name ? [{ ...choice(name), id: name }] : []);
  expect(matchesFilter(hit, { ...noFilter, date: selected(date), type: selected(type) })).toBe(
    isLeft,
  );
});
