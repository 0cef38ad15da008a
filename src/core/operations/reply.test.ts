/*
 * Checks that a record from `reply` prints its data under the second name, with the property
 * `joined` instead of the key `joinGroup`.
 */
import { expect, test } from 'vitest';
import { boolean } from '#/core/records/fields';
import { reply } from './reply';

test('a response prints the name of its data', () => {
  class Joined extends reply('JoinedResponse', 'JoinedData', { joined: boolean('joinGroup') }) {}
  const response = Joined.fromJson({ data: { joinGroup: true } });
  expect(String(response)).toBe('JoinedResponse(data: JoinedData(joined: true))');
});
