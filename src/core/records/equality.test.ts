/*
 * Runs tables of value pairs through `equals` and `hashOf`, then checks lookup, properties and
 * printing of enumeration members. Equal pairs must also share a hash, because sets and maps find
 * their candidates by hash before `equals` confirms them. Different pairs are checked only with
 * `equals`, since two different values may share a hash. Both tables are compared in both
 * directions, because `equals` chooses its branch by the left value.
 */
import { expect, test } from 'vitest';
import { enumeration, findMember } from './enumeration';
import { equals, hashOf } from './equality';
import {
  anyValue,
  callback,
  decimal,
  enumMember,
  integer,
  list,
  map,
  reference,
  set,
  string,
} from './fields';
import { record } from './record';
import { union } from './union';

class Tag extends record('Tag', { name: string() }) {}
class OtherTag extends record('Tag', { name: string() }) {}
class Opened extends record('Opened', {}) {}
class Closed extends record('Closed', {}) {}
/**
 * `title` is optional, so its default is `undefined` and not the empty string. The table of
 * different pairs relies on that.
 */
class Post extends record('Post', {
  title: string().optional(),
  points: decimal(),
  tags: list(Tag),
  readers: set(),
  filter: map(),
  extra: anyValue(),
  onPressed: callback(),
  completer: reference<object>(),
  loadedAt: integer().notCompared(),
}) {}

const Size = enumeration('Size', ['small', 'large']);
const Volume = enumeration('Volume', ['small', 'large']);
const Route = union('Route', { home: { tag: string() }, feed: { tag: string() } });

const [a, b, completer] = [new Tag({ name: 'a' }), new Tag({ name: 'b' }), {}];
/**
 * Returns a new instance each time. It equals `a` by its fields, but never passes the `a === b`
 * shortcut.
 */
const createTag = () => new Tag({ name: 'a' });

/**
 * Some pairs reach special branches. With records as keys, `b.has(key)` fails for a new instance,
 * so the entries are compared as a set of [key, value] lists. The two URLs are equal because
 * `href` adds the final slash to the first one.
 */
const equal: readonly (readonly [string, unknown, unknown])[] = [
  ['undefined and null', null, undefined],
  ['records with equal fields', new Post({ tags: [a, b] }), new Post({ tags: [createTag(), b] })],
  ['events without fields', new Opened(), new Opened()],
  [
    'records that differ in a field that is not compared',
    new Post({ loadedAt: 1 }),
    new Post({ loadedAt: 2 }),
  ],
  [
    'records with different callbacks',
    new Post({ onPressed: () => 1 }),
    new Post({ onPressed: () => 2 }),
  ],
  ['0 and -0', new Post({ points: 0 }), new Post({ points: -0 })],
  ['records with NaN', new Post({ points: Number.NaN }), new Post({ points: Number.NaN })],
  [
    'sets in another order',
    new Post({ readers: new Set(['a', 'b']) }),
    new Post({ readers: new Set(['b', 'a']) }),
  ],
  ['sets of records', new Set([a, b]), new Set([new Tag({ name: 'b' }), createTag()])],
  [
    'maps in another order',
    new Post({ filter: { a: [1], b: { c: a } } }),
    new Post({ filter: { b: { c: createTag() }, a: [1] } }),
  ],
  ['maps with records as keys', new Map([[a, [1]]]), new Map([[createTag(), [1]]])],
  ['dates and URLs', [new Date(7), new URL('https://a.b')], [new Date(7), new URL('https://a.b/')]],
  ['variants with equal fields', Route.home({ tag: 'a' }), Route.home({ tag: 'a' })],
];

test.each(equal)('%s are equal and have the same hash', (_, left, right) => {
  expect([equals(left, right), equals(right, left)]).toEqual([true, true]);
  expect(hashOf(left)).toBe(hashOf(right));
});

/**
 * For the set with two equal members, both sizes are 2, so only the matching can tell them apart:
 * `a` uses up its partner, and the other member finds none left. The maps `{ a: undefined }` and
 * `{ b: undefined }` show that keys count even if the values are equal.
 */
const different: typeof equal = [
  ['undefined and 0', undefined, 0],
  ['records of two classes with the same printed name', a, new OtherTag({ name: 'a' })],
  ['events of two classes without fields', new Opened(), new Closed()],
  ['variants of one union', Route.home({ tag: 'a' }), Route.feed({ tag: 'a' })],
  ['a missing and an empty string', new Post(), new Post({ title: '' })],
  ['lists in another order', new Post({ tags: [a, b] }), new Post({ tags: [b, a] })],
  ['a list and its beginning', [a, b], [a]],
  [
    'a set with two equal members and one with two different members',
    new Set([a, createTag()]),
    new Set([a, b]),
  ],
  ['a list and a set', ['a'], new Set(['a'])],
  ['maps with different keys', { a: undefined }, { b: undefined }],
  ['records with and without a callback', new Post({ onPressed: () => 1 }), new Post()],
  [
    'records with references to different objects',
    new Post({ completer }),
    new Post({ completer: {} }),
  ],
  [
    'members of two enumerations with the same name',
    new Post({ extra: Size.small }),
    new Post({ extra: Volume.small }),
  ],
];

test.each(different)('%s differ', (_, left, right) => {
  expect([equals(left, right), equals(right, left)]).toEqual([false, false]);
});

test('hashes depend on the order and nesting of values', () => {
  const values = [[a, b], [b, a], [a], { a: 1, b: 2 }, { a: 2, b: 1 }, new Post({ tags: [a] })];
  // Equal hashes would be legal here, but they would fill the buckets of `equalSets`. Without
  // scrambling, the entries of {a: 1, b: 2} hash to 9735 and 9767, those of {a: 2, b: 1} to 9736
  // and 9766, and both pairs add up to 19502.
  expect(new Set(values.map(hashOf)).size).toBe(values.length);
});

test('compares large sets in linear time', () => {
  // Starting at 7 gives the names 7 to 19999 and then 0 to 6, all in new instances. So no member
  // can be found by identity or at the same position, and a search without hashes could take up to
  // 20,000 comparisons for each member.
  const tags = (from: number) =>
    Array.from({ length: 20_000 }, (_, index) => new Tag({ name: `${(index + from) % 20_000}` }));
  expect(equals(new Set(tags(0)), new Set(tags(7)))).toBe(true);
});

test('finds members of an enumeration by their properties, and prints them with its name', () => {
  const Status = enumeration('Status', { open: { code: 4 }, done: { code: 4 }, lost: { code: 5 } });
  // `open` and `done` share code 4, so this also fixes that the first declared member wins.
  expect(String(findMember(Status, ({ code }) => code === 4))).toBe('Status.open');
  expect(findMember(Status, ({ code }) => code === 6)).toBeUndefined();
  expect(Status.lost).toMatchObject({ name: 'lost', index: 2, code: 5 });
  // Without `withDefault`, an `enumMember` field defaults to `undefined`.
  class Job extends record('Job', { status: enumMember(Status).withDefault(Status.done) }) {}
  expect([new Job().status, String(new Job())]).toEqual([Status.done, 'Job(status: Status.done)']);
});
