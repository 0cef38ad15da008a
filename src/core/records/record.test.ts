/*
 * Checks how records decode JSON and fill in missing values, first for each kind of field and then
 * for whole records. Each row of a table holds two fields of one kind, with and without a JSON
 * key, and sample JSON that must be accepted or rejected. `describe.each` wraps the fields of a
 * row in small record classes and runs the same two tests on them. The later tests cover defaults,
 * copies, frozen lists, error messages and a round trip through stored JSON. They share `Badge`
 * and `Post`, but none depends on another having run.
 */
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

/**
 * The JSON key `badge_name` differs from the property `name`, so decoding by property name would
 * lose the value and fail the comparisons with `helper`.
 */
class Badge extends record('Badge', { name: string('badge_name'), level: integer('level') }) {}

const helper = new Badge({ name: 'Helper', level: 2 });
/**
 * The key `unknown` belongs to no field. Decoding looks up only the keys of declared fields, so
 * extra data in a response must not cause an error.
 */
const helperJson = { badge_name: 'Helper', level: 2, unknown: [] };

interface Row {
  /**
   * A field of a response, which may be missing, and one of the same type in a record of the app,
   * which always has a value.
   */
  readonly reply: Field<unknown>;
  readonly ownField: Field<unknown>;
  /**
   * The value that `ownField` gets when none is passed. It can be a matcher such as
   * `expect.any(Date)` if the exact value can't be known beforehand.
   */
  readonly empty: unknown;
  readonly validValues: readonly (readonly [json: unknown, held: unknown])[];
  /**
   * `null` must not be listed by itself here, because it counts as missing rather than as a wrong
   * type.
   */
  readonly invalidValues: readonly unknown[];
}

/**
 * Each key completes the title of its test group. For dates, JSON without an offset is read as
 * local time, and months in `new Date` start at 0, so 1 is February. An offset is subtracted:
 * 23:30:05+05 is 18:30:05 UTC, and 23:30:05-0330 is 03:00:05 UTC on the next day, March 1.
 * Fractions are cut to milliseconds, so .123456 gives 123 and ",25" gives 250.
 */
const kinds: Readonly<Record<string, Row>> = {
  'a string': {
    reply: string('key'),
    ownField: string(),
    empty: '',
    validValues: [['Zoë', 'Zoë']],
    invalidValues: [1, false, []],
  },
  'an integer': {
    reply: integer('key'),
    ownField: integer(),
    empty: 0,
    validValues: [[-7, -7]],
    invalidValues: ['1', 1.5, true],
  },
  'a decimal number': {
    reply: decimal('key'),
    ownField: decimal(),
    empty: 0,
    validValues: [
      [5, 5],
      [0.5, 0.5],
    ],
    invalidValues: ['5', {}],
  },
  'a boolean': {
    reply: boolean('key'),
    ownField: boolean(),
    empty: false,
    validValues: [[false, false]],
    invalidValues: [0, 'true'],
  },
  'a date': {
    reply: dateTime('key'),
    ownField: dateTime(),
    empty: expect.any(Date),
    validValues: [
      ['2024-02-29', new Date(2024, 1, 29)],
      ['2024-02-29 23:30', new Date(2024, 1, 29, 23, 30)],
      ['2024-02-29T23:30:05,25', new Date(2024, 1, 29, 23, 30, 5, 250)],
      ['2024-02-29T23:30:05.123456Z', new Date(Date.UTC(2024, 1, 29, 23, 30, 5, 123))],
      ['2024-02-29 23:30:05+05', new Date(Date.UTC(2024, 1, 29, 18, 30, 5))],
      ['2024-02-29T23:30:05-0330', new Date(Date.UTC(2024, 2, 1, 3, 0, 5))],
    ],
    invalidValues: ['yesterday', '2024-13-01', '29.02.2024', 1709251200],
  },
  'any value': {
    reply: anyValue('key'),
    ownField: anyValue(),
    empty: undefined,
    validValues: [[{ a: [null] }, { a: [null] }]],
    invalidValues: [],
  },
  'a record': {
    reply: nested(Badge, 'key'),
    ownField: nested(Badge),
    empty: new Badge(),
    validValues: [
      [helperJson, helper],
      [{}, new Badge()],
    ],
    invalidValues: ['Helper', [helperJson], { badge_name: 5 }],
  },
  'a list of records': {
    reply: list(Badge, 'key'),
    ownField: list(Badge),
    empty: [],
    validValues: [
      [[], []],
      [
        [helperJson, {}],
        [helper, new Badge()],
      ],
    ],
    invalidValues: [helperJson, [helperJson, null], [[helperJson]]],
  },
  'short text': {
    reply: shortText('key'),
    ownField: shortText(),
    empty: '',
    validValues: [
      [' Ann ', ' Ann '],
      ['  ', ''],
    ],
    invalidValues: [1],
  },
  'a list of strings': {
    reply: list(string(), 'key'),
    ownField: list(string()),
    empty: [],
    validValues: [
      [
        ['a', ''],
        ['a', ''],
      ],
    ],
    invalidValues: ['a', ['a', 1], [null]],
  },
  'a list with missing values': {
    reply: list(integer().optional(), 'key'),
    ownField: list(integer().optional()),
    empty: [],
    validValues: [
      [
        [1, null],
        [1, null],
      ],
    ],
    invalidValues: [['1']],
  },
  'a map': {
    reply: map('key'),
    ownField: map(),
    empty: {},
    validValues: [[{ a: 1 }, { a: 1 }]],
    invalidValues: [[], 'a'],
  },
  'a set': {
    reply: set('key'),
    ownField: set(),
    empty: new Set(),
    validValues: [[['a', 'a'], new Set(['a'])]],
    invalidValues: ['a', [1]],
  },
};

describe.each(Object.entries(kinds))('a field that holds %s', (_, row) => {
  const Reply = record('Reply', { value: row.reply });
  const read = (json: unknown) => (Reply.fromJson(json) as { value: unknown }).value;

  test('accepts valid values and rejects all others', () => {
    for (const [json, held] of row.validValues) expect(read({ key: json })).toEqual(held);
    // Checking the class matters: `decodeFields` rethrows other errors unchanged, so a decoder
    // that crashes with a `TypeError` fails this test.
    for (const json of row.invalidValues) expect(() => read({ key: json })).toThrow(DecodingError);
  });

  test('is undefined in a response and empty in a record of the app if it is missing or null', () => {
    expect([read({}), read({ key: null })]).toEqual([undefined, undefined]);
    const Own = record('Own', { value: row.ownField });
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
  // `count` falls back to its default, while `text` keeps the empty string because that is a real
  // value for a string field. The dates and `amount` end up `undefined`.
  expect(Line.fromJson(json)).toEqual(new Line({ count: 1, text: '' }));
});

test('rejects a response with one invalid value, and names the field', () => {
  class Reply extends record('Reply', { badges: list(Badge, 'data') }) {}
  const json = { data: [helperJson, { badge_name: 'Star', level: '3' }] };
  // The path grows from the inside out: `Badge` reports its field `level`, then `Reply` puts its
  // own field `badges` in front.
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
  // An explicit `undefined` overrides the old value 3, whereas leaving `claps` out would keep it.
  // The optional field then has no default to fall back to.
  const changedPost = post.copyWith({ title: 'Lunch', claps: undefined });
  expect({ ...changedPost }).toEqual({ title: 'Lunch' });
  expect({ ...changedPost.copyWith({ title: null }) }).toEqual({ title: 'Untitled' });
  expect(post.claps).toBe(3);
});

test('lists are copied and frozen', () => {
  const tags = ['a'];
  const post = new Post({ tags });
  tags.push('b');
  expect(post.tags).toEqual(['a']);
  expect(() => (post.tags as string[]).push('c')).toThrow(TypeError);
  // Decoded lists need their own check, because they come from `kind.decode` and never pass
  // through `copyValue`, which handles lists given to the constructor.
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
  const storedJson = JSON.parse(JSON.stringify(shelf));
  expect(Shelf.fromJson(storedJson)).toEqual(shelf);
  // `toBe` requires the very same member object, so code can compare sizes with `===` after
  // restoring. `toEqual` would also accept a copy.
  expect(Shelf.fromJson(storedJson).boxes[0]?.size).toBe(Size.large);
  // Plain objects inherit `toString`, so a lookup that didn't check for own names would find a
  // function instead of failing.
  expect(() => Box.fromJson({ size: 'toString' })).toThrow('a known name');
});
