import { expect, test } from 'vitest';
import { openObjectFiles } from './objectFiles';

test('without a database, as where the user blocks the site’s data, the app still has its objects', async () => {
  const files = openObjectFiles('LocalUserData');
  await files.put(7, new Uint8Array([1, 2]));
  expect(await files.list()).toEqual([new Uint8Array([1, 2])]);
  await files.clear();
  expect(await files.list()).toEqual([]);
});
