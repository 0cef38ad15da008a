import { expect, test } from 'vitest';
import type { FeedSearch, SearchChoice } from '#/models/search/routes';
import { everythingIn, narrowed, searchForPerson, searchForText, wordsOf } from './feedSearch';

const choice = (name: string): SearchChoice => ({ id: `id of ${name}`, name, picture: '' });
const [amara, tomas, runners] = ['Amara', 'Tomás', 'Runners'].map(choice) as [
  SearchChoice,
  SearchChoice,
  SearchChoice,
];
const start = everythingIn('7');
const byAmara = searchForPerson(start, 'posted', amara);
const byBoth = narrowed(byAmara, { people: [amara, tomas], groups: [runners] });
const soupOfTomas = narrowed(searchForText(start, 'soup'), { people: [tomas], groups: [runners] });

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
  ['nobody any more', narrowed(byAmara, { people: [], groups: [] }), 'text :  in ', ''],
])('looks for %s, and the field says so', (_, search, wanted, words) => {
  expect(told(search)).toBe(wanted);
  expect(wordsOf(search)).toBe(words);
});
