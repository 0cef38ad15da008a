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

const toPerson = mapper(Sender, Person, { initial: ({ name }) => name?.[0] ?? '?' });
const toEntity = mapper(Reply, Entity, {
  headline: 'title',
  isRead: ({ isRead }) => isRead === 'true',
  editor: ({ readers }) => readers?.[0],
});

const unnamed = new Person({ initial: '?' });
const zoe = new Person({ name: 'Zoë', initial: 'Z' });

test.each([
  ['an absent reply', undefined],
  ['an empty reply', new Reply()],
])('%s becomes an entity of defaults, nested ones through their own mappers', (_, reply) => {
  expect(toEntity(reply)).toEqual(new Entity({ success: -1, sender: unnamed }));
});

test('equal names map themselves, and only what differs is written down', () => {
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
      readers: [zoe, unnamed],
    }),
  );
});

test('a list maps each element in its place, an absent one is empty', () => {
  expect(toPerson.list([new Sender({ name: 'Zoë' }), null])).toEqual([zoe, unnamed]);
  expect(toPerson.list(undefined)).toEqual([]);
});

test('refuses what can not be right: no reply where one is needed, fields that do not fit', () => {
  const strict = mapper(Sender, Person, { initial: 'name' }, { isReplyRequired: true });
  expect(() => strict(undefined)).toThrow('No Sender to map');
  class Event extends record('Event', { success: boolean() }) {}
  class Dated extends record('Dated', { date: dateTime() }) {}
  expect(() => mapper(Reply, Event)(new Reply())).toThrow(
    'Event.success: Reply has integer success',
  );
  expect(() => mapper(Reply, Dated)(new Reply())).toThrow('Dated.date: Reply has no date');
});
