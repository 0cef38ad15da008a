import { expect, test } from 'vitest';
import { decodeUserId } from './userIds';

test.each([
  ['1042', '1042'],
  ['MTA0Mg==', '1042'],
  ['', ''],
  ['not an id!', 'not an id!'],
])('decodes %j as %j', (id, plain) => {
  expect(decodeUserId(id)).toBe(plain);
});
