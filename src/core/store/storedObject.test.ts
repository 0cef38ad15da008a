import { expect, test } from 'vitest';
import { memoryObjectFiles } from '#/platform/objectFiles';
import { LocalImageUrlData } from './localImageUrlData';
import { LocalObjectStore } from './localObjectStore';
import { LocalUserData } from './localUserData';
import { readObject, writeObject } from './storedObject';

const bytesOf = (hex: string) => Uint8Array.from(hex.match(/\w\w/g) ?? [], (byte) => +`0x${byte}`);

// A picture that an older version of the app has stored. "sm" is missing, "md" is empty, and "lg"
// didn't exist yet.
const olderPicture = bytesOf(`
  14000000
  0c00 1400 0400 0c00 0000 1000 00000000
  10000000 0700000000000000 08000000 10000000
  05000000 68c3a9c3a0 00 0000
  00000000 00 000000
`);

test('decodes a table from another version of the app', () => {
  const picture = readObject(LocalImageUrlData, olderPicture);
  expect(picture).toEqual(new LocalImageUrlData({ id: 7, origin: 'héà', md: '' }));
  expect(picture.lg).toBeUndefined();
});

test('restores a user, and distinguishes missing values from 0 and empty strings', () => {
  const user = new LocalUserData({
    employeeUserId: 4711,
    employeeStatus: 0,
    employeeFirstName: '',
    employeeLastName: '李 Østergård 🎉',
    leaderBoardRank: -3,
  });
  const storedUser = readObject(LocalUserData, writeObject(LocalUserData, user));
  expect({ ...storedUser }).toEqual({ ...user });
  expect(storedUser.employeeFirstName).toBe('');
  expect(storedUser.employeeMiddleName).toBeUndefined();
});

test.each([
  ['is truncated', olderPicture.subarray(0, 41), RangeError],
  ['has no root', olderPicture.subarray(0, 3), RangeError],
  ['contains invalid text', olderPicture.with(46, 0x41), /not valid/],
])('throws if an object %s', (_, bytes, error) => {
  expect(() => readObject(LocalImageUrlData, bytes)).toThrow(error);
});

test('stores only the last user, and none without an id', async () => {
  const files = memoryObjectFiles();
  const store = new LocalObjectStore(files);
  const ann = new LocalUserData({ employeeUserId: 1 });
  const ben = new LocalUserData({ employeeUserId: 2 });
  await Promise.all([store.putUserDetails(ann), store.putUserDetails(ben)]);
  await store.putUserDetails(new LocalUserData());
  expect(await store.listUserDetails()).toEqual([ben]);

  const listAfterRestart = () => new LocalObjectStore(files).listUserDetails();
  expect(await listAfterRestart()).toEqual([ben]);

  await files.put(2, new Uint8Array([1, 2]));
  expect(await listAfterRestart()).toEqual([]);
});

test('returns the user before the device has stored it', async () => {
  const neverResolves = () => new Promise<never>(() => {});
  const store = new LocalObjectStore({
    list: neverResolves,
    put: neverResolves,
    clear: neverResolves,
  });
  const ann = new LocalUserData({ employeeUserId: 1 });
  void store.putUserDetails(ann);
  expect(await store.listUserDetails()).toEqual([ann]);
});
