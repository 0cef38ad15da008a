import { expect, test } from 'vitest';
import { memoryObjectFiles } from '#/platform/objectFiles';
import { LocalImageUrlData } from './localImageUrlData';
import { LocalObjectStore } from './localObjectStore';
import { LocalUserData } from './localUserData';
import { readObject, writeObject } from './storedObject';

const bytesOf = (hex: string) => Uint8Array.from(hex.match(/\w\w/g) ?? [], (byte) => +`0x${byte}`);

// A picture as an older version of the app stored it: "sm" absent, "md" empty, "lg" not yet known.
const olderPicture = bytesOf(`
  14000000
  0c00 1400 0400 0c00 0000 1000 00000000
  10000000 0700000000000000 08000000 10000000
  05000000 68c3a9c3a0 00 0000
  00000000 00 000000
`);

test('reads a table written by another version of the app', () => {
  const picture = readObject(LocalImageUrlData, olderPicture);
  expect(picture).toEqual(new LocalImageUrlData({ id: 7, origin: 'héà', md: '' }));
  expect(picture.lg).toBeUndefined();
});

test('brings a user back as it was, absent apart from 0 and empty', () => {
  const user = new LocalUserData({
    employeeUserId: 4711,
    employeeStatus: 0,
    employeeFirstName: '',
    employeeLastName: '李 Østergård 🎉',
    leaderBoardRank: -3,
  });
  const read = readObject(LocalUserData, writeObject(LocalUserData, user));
  expect({ ...read }).toEqual({ ...user });
  expect(read.employeeFirstName).toBe('');
  expect(read.employeeMiddleName).toBeUndefined();
});

test.each([
  ['is cut short', olderPicture.subarray(0, 41), RangeError],
  ['has no root', olderPicture.subarray(0, 3), RangeError],
  ['holds broken text', olderPicture.with(46, 0x41), TypeError],
])('refuses an object that %s', (_, bytes, error) => {
  expect(() => readObject(LocalImageUrlData, bytes)).toThrow(error);
});

test('keeps one user, and none without an id', async () => {
  const files = memoryObjectFiles();
  const store = new LocalObjectStore(files);
  const ann = new LocalUserData({ employeeUserId: 1 });
  const ben = new LocalUserData({ employeeUserId: 2 });
  await Promise.all([store.putUserDetails(ann), store.putUserDetails(ben)]);
  await store.putUserDetails(new LocalUserData());
  expect(await store.listUserDetails()).toEqual([ben]);

  const afterNewStart = () => new LocalObjectStore(files).listUserDetails();
  expect(await afterNewStart()).toEqual([ben]);

  await files.put(2, new Uint8Array([1, 2]));
  expect(await afterNewStart()).toEqual([]);
});

test('knows the user while the device has not written anything yet', async () => {
  const never = () => new Promise<never>(() => {});
  const store = new LocalObjectStore({ list: never, put: never, clear: never });
  const ann = new LocalUserData({ employeeUserId: 1 });
  void store.putUserDetails(ann);
  expect(await store.listUserDetails()).toEqual([ann]);
});
