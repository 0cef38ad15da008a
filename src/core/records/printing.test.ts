/*
 * Converts records and union variants to strings and compares the exact text, including which
 * parts are masked. Declared fields are printed by their kind, while values inside maps and
 * `anyValue` fields are printed by their runtime type.
 */
import { expect, test } from 'vitest';
import {
  anyValue,
  callback,
  dateTime,
  decimal,
  integer,
  list,
  map,
  nested,
  string,
} from './fields';
import { record } from './record';
import { union } from './union';

/**
 * `balance` has no JSON key, so a decoded person keeps its default of 0, while the missing name is
 * printed as null.
 */
class Person extends record('Person', { name: string('full_name'), balance: decimal() }) {}
/**
 * Secret fields are masked only if they have content: an empty password stays empty and missing
 * pins print null.
 */
class SignIn extends record('SignIn', {
  user: string(),
  password: string().secret(),
  pins: list(integer()).secret().optional(),
  address: string(),
}) {}
/**
 * The 1 in `amounts` prints as 1.0 because its items are decimals, but the 1 in `body` has no
 * declared kind and stays 1.
 */
class Sheet extends record('Sheet', {
  person: nested(Person),
  amounts: list(decimal()),
  body: map(),
  due: dateTime().optional(),
  onPressed: callback(),
  extra: anyValue(),
}) {}
const Result = union('Result', { success: { data: anyValue() }, none: {} });

test.each([
  [new Person({ name: 'Zoë', balance: 250 }), 'Person(name: Zoë, balance: 250.0)'],
  [Person.fromJson({}), 'Person(name: null, balance: 0.0)'],
  [
    new SignIn({ user: 'zoe', password: 'x', pins: [1], address: 'https://a.example?a_t=9&b=1' }),
    'SignIn(user: zoe, password: •••, pins: •••, address: https://a.example?a_t=•••&b=1)',
  ],
  [new SignIn(), 'SignIn(user: , password: , pins: null, address: )'],
  [
    new Sheet({
      amounts: [1, 2.5],
      body: { tag: 'profile', variables: { old_pwd: 'x', ids: [1, null] } },
      due: new Date(0),
      onPressed: () => {},
      extra: new Set(['a']),
    }),
    'Sheet(person: Person(name: null, balance: 0.0), amounts: [1.0, 2.5], body: {tag: profile, variables: {old_pwd: •••, ids: [1, null]}}, due: 1970-01-01T00:00:00.000Z, onPressed: Function, extra: {a})',
  ],
  [Result.success({ data: 'a' }), 'Result.success(data: a)'],
  [Result.none(), 'Result.none()'],
])('%s', (value, expectedText) => {
  expect(String(value)).toBe(expectedText);
});
