/*
 * Converts response records, whose fields have JSON keys and may be `undefined`, into app records
 * whose fields have defaults. Each call of `mapper` also registers its result by the pair of
 * classes, and nested records look up their mapper there. So `toEntity` uses `toPerson` without
 * naming it.
 */
import { expect, test } from 'vitest';
import { boolean, dateTime, decimal, integer, list, nested, string } from './fields';
import { mapper } from './mapper';
import { record } from './record';

class Sender extends record('Sender', { name: string('name') }) {}
class Reply extends record('Reply', {
  success: integer('success'),
  title: string('title'),
  amount: decimal('amount'),
  isRead: string('is_read'),
  names: list(string(), 'names'),
  sender: nested(Sender, 'sender'),
  readers: list(Sender, 'readers'),
}) {}

class Person extends record('Person', { name: string(), initial: string() }) {}
class Entity extends record('Entity', {
  success: integer().withDefault(-1),
  headline: string(),
  amount: decimal(),
  isRead: boolean(),
  names: list(string()),
  sender: nested(Person),
  editor: nested(Person).optional(),
  readers: list(Person),
}) {}

/**
 * Must be declared for nested senders, too: a mapper created on demand has no exceptions, and
 * would throw because `Sender` has no `initial`.
 */
const toPerson = mapper(Sender, Person, { initial: ({ name }) => name?.[0] ?? '?' });
const toEntity = mapper(Reply, Entity, {
  headline: 'title',
  isRead: ({ isRead }) => isRead === 'true',
  // Returns a `Sender`, which is then mapped to a `Person` by its class.
  editor: ({ readers }) => readers?.[0],
});

/**
 * The initial is '?' and not the empty default, because a missing sender still runs through
 * `toPerson`.
 */
const defaultPerson = new Person({ initial: '?' });
const zoe = new Person({ name: 'Zoë', initial: 'Z' });

test.each([
  ['a missing response', undefined],
  ['an empty response', new Reply()],
])('maps %s to an entity with defaults, also in nested records', (_, reply) => {
  expect(toEntity(reply)).toEqual(new Entity({ success: -1, sender: defaultPerson }));
});

test('maps fields with equal names without a declaration', () => {
  // `success` is 0 to show that only missing values are replaced by the default of -1.
  const reply = Reply.fromJson({
    success: 0,
    title: 'Lunch',
    is_read: 'true',
    names: ['a'],
    sender: { name: 'Zoë' },
    readers: [{ name: 'Zoë' }, {}],
  });
  expect(toEntity(reply)).toEqual(
    new Entity({
      success: 0,
      headline: 'Lunch',
      isRead: true,
      names: ['a'],
      sender: zoe,
      editor: zoe,
      readers: [zoe, defaultPerson],
    }),
  );
});

test('maps each element of a list, and a missing list to an empty one', () => {
  expect(toPerson.list([new Sender({ name: 'Zoë' }), null])).toEqual([zoe, defaultPerson]);
  expect(toPerson.list(undefined)).toEqual([]);
});

test('throws if a required response is missing, or if two fields have different types', () => {
  // This replaces `toPerson` in the registry. `toEntity` looks up nested mappers while converting,
  // so after this line it would throw for a missing sender.
  const strictMapper = mapper(Sender, Person, { initial: 'name' }, { isReplyRequired: true });
  expect(() => strictMapper(undefined)).toThrow('No Sender to map');
  class Event extends record('Event', { success: boolean() }) {}
  class Dated extends record('Dated', { date: dateTime() }) {}
  // Fields are matched on the first call, so `mapper(Reply, Event)` alone doesn't throw.
  expect(() => mapper(Reply, Event)(new Reply())).toThrow(
    'Event.success: Reply has integer success',
  );
  expect(() => mapper(Reply, Dated)(new Reply())).toThrow('Dated.date: Reply has no date');
});
