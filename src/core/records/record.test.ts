import { describe, expect, test } from 'vitest';
import { enumeration } from './enumeration';
import { DecodingError } from './fieldKinds';
import {
  anyValue,
  boolean,
  dateTime,
  day,
  decimal,
  enumMember,
  type Field,
  integer,
  list,
  map,
  nested,
  set,
  shortText,
  string,
} from './fields';
import { record } from './record';

class Badge extends record('Badge', { name: string('badge_name'), level: integer('level') }) {}

const helper = new Badge({ name: 'Helper', level: 2 });
const helperJson = { badge_name: 'Helper', level: 2, unknown: [] };

interface Row {
  /**
   * A field of a response, which may be missing, and one of the same type in a record of the app,
   * which always has a value.
   */
  readonly reply: Field<unknown>;
  readonly own: Field<unknown>;
  readonly empty: unknown;
  readonly good: readonly (readonly [json: unknown, held: unknown])[];
  readonly wrong: readonly unknown[];
}

const kinds: Readonly<Record<string, Row>> = {
  'a string': {
    reply: string('key'),
    own: string(),
    empty: '',
    good: [['Zoë', 'Zoë']],
    wrong: [1, false, []],
  },
  'an integer': {
    reply: integer('key'),
    own: integer(),
    empty: 0,
    good: [[-7, -7]],
    wrong: ['1', 1.5, true],
  },
  'a decimal number': {
    reply: decimal('key'),
    own: decimal(),
    empty: 0,
    good: [
      [5, 5],
      [0.5, 0.5],
    ],
    wrong: ['5', {}],
  },
  'a boolean': {
    reply: boolean('key'),
    own: boolean(),
    empty: false,
    good: [[false, false]],
    wrong: [0, 'true'],
  },
  'a date': {
    reply: dateTime('key'),
    own: dateTime(),
    empty: expect.any(Date),
    good: [
      ['2024-02-29', new Date(2024, 1, 29)],
      ['2024-02-29 23:30', new Date(2024, 1, 29, 23, 30)],
      ['2024-02-29T23:30:05,25', new Date(2024, 1, 29, 23, 30, 5, 250)],
      ['2024-02-29T23:30:05.123456Z', new Date(Date.UTC(2024, 1, 29, 23, 30, 5, 123))],
      ['2024-02-29 23:30:05+05', new Date(Date.UTC(2024, 1, 29, 18, 30, 5))],
      ['2024-02-29T23:30:05-0330', new Date(Date.UTC(2024, 2, 1, 3, 0, 5))],
    ],
    wrong: ['yesterday', '2024-13-01', '29.02.2024', 1709251200],
  },
  'any value': {
    reply: anyValue('key'),
    own: anyValue(),
    empty: undefined,
    good: [[{ a: [null] }, { a: [null] }]],
    wrong: [],
  },
  'a record': {
    reply: nested(Badge, 'key'),
    own: nested(Badge),
    empty: new Badge(),
    good: [
      [helperJson, helper],
      [{}, new Badge()],
    ],
    wrong: ['Helper', [helperJson], { badge_name: 5 }],
  },
  'a list of records': {
    reply: list(Badge, 'key'),
    own: list(Badge),
    empty: [],
    good: [
      [[], []],
      [
        [helperJson, {}],
        [helper, new Badge()],
      ],
    ],
    wrong: [helperJson, [helperJson, null], [[helperJson]]],
  },
  'short text': {
    reply: shortText('key'),
    own: shortText(),
    empty: '',
    good: [
      [' Ann ', ' Ann '],
      ['  ', ''],
    ],
    wrong: [1],
  },
  'a list of strings': {
    reply: list(string(), 'key'),
    own: list(string()),
    empty: [],
    good: [
      [
        ['a', ''],
        ['a', ''],
      ],
    ],
    wrong: ['a', ['a', 1], [null]],
  },
  'a list with missing values': {
    reply: list(integer().optional(), 'key'),
    own: list(integer().optional()),
    empty: [],
    good: [
      [
        [1, null],
        [1, null],
      ],
    ],
    wrong: [['1']],
  },
  'a map': {
    reply: map('key'),
    own: map(),
    empty: {},
    good: [[{ a: 1 }, { a: 1 }]],
    wrong: [[], 'a'],
  },
  'a set': {
    reply: set('key'),
    own: set(),
    empty: new Set(),
    good: [[['a', 'a'], new Set(['a'])]],
    wrong: ['a', [1]],
  },
};

describe.each(Object.entries(kinds))('a field that holds %s', (_, row) => {
  const Reply = record('Reply', { value: row.reply });
  const read = (json: unknown) => (Reply.fromJson(json) as { value: unknown }).value;

  test('accepts valid values and rejects all others', () => {
    for (const [json, held] of row.good) expect(read({ key: json })).toEqual(held);
    for (const json of row.wrong) expect(() => read({ key: json })).toThrow(DecodingError);
  });

  test('is undefined in a response and empty in a record of the app if it is missing or null', () => {
    expect([read({}), read({ key: null })]).toEqual([undefined, undefined]);
    const Own = record('Own', { value: row.own });
    expect([new Own().value, new Own({ value: null }).value]).toEqual([row.empty, row.empty]);
  });
});

test('an empty string instead of a date or number counts as missing', () => {
  class Line extends record('Line', {
    date: dateTime('date'),
    day: day('day'),
    amount: decimal('amount'),
    count: integer('count').withDefault(1),
    text: string('text'),
  }) {}
  const json = { date: '', day: ' ', amount: '', count: '', text: '' };
  expect(Line.fromJson(json)).toEqual(new Line({ count: 1, text: '' }));
});

test('rejects a response with one invalid value, and names the field', () => {
  class Reply extends record('Reply', { badges: list(Badge, 'data') }) {}
  const json = { data: [helperJson, { badge_name: 'Star', level: '3' }] };
  expect(() => Reply.fromJson(json)).toThrow('Reply.badges: Badge.level: expected an integer');
  expect(() => Reply.fromJson([])).toThrow(DecodingError);
});

class Post extends record('Post', {
  title: string('title').withDefault('Untitled'),
  claps: integer('clap_count').optional(),
  tags: list(string(), 'tags'),
  author: nested(Badge, 'author'),
}) {}

test('a default replaces a missing value, is stored, and can be restored', () => {
  const post = Post.fromJson({ clap_count: 3 });
  expect(JSON.parse(JSON.stringify(post))).toEqual({
    title: 'Untitled',
    clap_count: 3,
    tags: null,
    author: null,
  });
  const changed = post.copyWith({ title: 'Lunch', claps: undefined });
  expect({ ...changed }).toEqual({ title: 'Lunch' });
  expect({ ...changed.copyWith({ title: null }) }).toEqual({ title: 'Untitled' });
  expect(post.claps).toBe(3);
});

test('lists are copied and frozen', () => {
  const tags = ['a'];
  const post = new Post({ tags });
  tags.push('b');
  expect(post.tags).toEqual(['a']);
  expect(() => (post.tags as string[]).push('c')).toThrow(TypeError);
  expect(() => (Post.fromJson({ tags: ['a'] }).tags as string[]).pop()).toThrow(TypeError);
});

test('restores a record from stored JSON', () => {
  const Size = enumeration('Size', { small: { width: 1 }, large: { width: 2 } });
  class Box extends record('Box', {
    size: enumMember(Size).withDefault(Size.small),
    name: string(),
  }) {}
  class Shelf extends record('Shelf', { boxes: list(Box) }) {}
  const shelf = new Shelf({ boxes: [new Box({ size: Size.large, name: 'Hats' }), new Box()] });
  const stored = JSON.parse(JSON.stringify(shelf));
  expect(Shelf.fromJson(stored)).toEqual(shelf);
  expect(Shelf.fromJson(stored).boxes[0]?.size).toBe(Size.large);
  expect(() => Box.fromJson({ size: 'toString' })).toThrow('a known name');
});
