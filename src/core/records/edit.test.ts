import { expect, test } from 'vitest';
import { applyEdit } from './edit';

const group = { name: 'Runners', about: 'We run', isOpen: true };

test.each([
  ['nothing', group, { ...group, isOpen: false }, { ...group, isOpen: false }],
  [
    'one field',
    { ...group, about: '' },
    { ...group, name: 'Joggers' },
    { ...group, name: 'Joggers', about: '' },
  ],
  [
    'a field that others have changed, too',
    { ...group, name: 'Us' },
    { ...group, name: 'Joggers' },
    { ...group, name: 'Us' },
  ],
  [
    'a field that others have changed in the same way',
    { ...group, isOpen: false },
    { ...group, isOpen: false },
    { ...group, isOpen: false },
  ],
])(
  'saves an edit of %s without undoing the changes of others',
  (_, after, current, expectedValue) => {
    expect(applyEdit(current, { before: group, after })).toEqual(expectedValue);
  },
);

test.each([
  ['adds an entry', 'Go Chess', 'Go Chess Knots', 'Go Chess Tea', 'Go Chess Tea Knots'],
  ['adds an entry that others have added, too', 'Go', 'Go Tea', 'Go Tea', 'Go Tea'],
  ['removes an entry', 'Go Chess', 'Go', 'Go Chess Tea', 'Go Tea'],
  ['removes an entry that others have removed, too', 'Go Chess', 'Go', 'Go', 'Go'],
  [
    'does not restore an entry that others have removed',
    'Go Chess',
    'Go Chess Tea',
    'Go',
    'Go Tea',
  ],
  [
    'removes one of two equal entries',
    'Go Chess Go',
    'Go Chess',
    'Go Chess Go Tea',
    'Go Chess Tea',
  ],
  ['removes the first of two equal entries', 'Go Chess Go', 'Chess Go', 'Go Chess Go', 'Chess Go'],
])('an edit of a list that others have changed %s', (_, before, after, current, expectedValue) => {
  const person = (text: string) => ({ skills: text.split(' ').map((name) => ({ name })) });
  const edit = { before: person(before), after: person(after) };
  const mergedPerson = applyEdit(person(current), edit, { skills: ({ name }) => name });
  expect(mergedPerson).toEqual(person(expectedValue));
});
