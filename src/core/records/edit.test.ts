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
    'what others have changed too',
    { ...group, name: 'Us' },
    { ...group, name: 'Joggers' },
    { ...group, name: 'Us' },
  ],
  [
    'what others have changed in the same way',
    { ...group, isOpen: false },
    { ...group, isOpen: false },
    { ...group, isOpen: false },
  ],
])('an edit of %s saves just that', (_, after, current, saved) => {
  expect(applyEdit(current, { before: group, after })).toEqual(saved);
});

test.each([
  ['adds', 'Go Chess', 'Go Chess Knots', 'Go Chess Tea', 'Go Chess Tea Knots'],
  ['adds what others have added', 'Go', 'Go Tea', 'Go Tea', 'Go Tea'],
  ['removes', 'Go Chess', 'Go', 'Go Chess Tea', 'Go Tea'],
  ['removes what others have removed', 'Go Chess', 'Go', 'Go', 'Go'],
  ['keeps what others have removed', 'Go Chess', 'Go Chess Tea', 'Go', 'Go Tea'],
  ['removes one of two', 'Go Chess Go', 'Go Chess', 'Go Chess Go Tea', 'Go Chess Tea'],
  ['removes the first of two', 'Go Chess Go', 'Chess Go', 'Go Chess Go', 'Chess Go'],
])('in a list that others change, one %s by entry', (_, before, after, current, saved) => {
  const person = (text: string) => ({ skills: text.split(' ').map((name) => ({ name })) });
  const edit = { before: person(before), after: person(after) };
  const merged = applyEdit(person(current), edit, { skills: ({ name }) => name });
  expect(merged).toEqual(person(saved));
});
