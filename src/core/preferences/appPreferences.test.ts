import { expect, test, vi } from 'vitest';
import { memoryStore } from '#/platform/keyValueStore';
import { AppPreferences, memoryPreferences } from './appPreferences';

const userData = {
  listUserDetails: vi.fn(async (): Promise<object[]> => []),
  clearUserDetails: vi.fn(async () => {}),
};

test('a fresh installation has the fixed values', () => {
  const preferences = memoryPreferences();
  expect(preferences.get('isLoggedIn')).toBe(false);
  expect(preferences.get('languageCode')).toBe('en');
  expect(preferences.get('is_home_tab_selected')).toBe(true);
  expect(preferences.get('isBudgetEnable')).toBe(true);
  expect(preferences.get('app_cookie')).toEqual([]);
  expect(preferences.get('baseURL')).toMatch(/^https:\/\/.+\/chef\/$/);
});

test('a value can be read before the device has it', async () => {
  const preferences = memoryPreferences();
  const written = preferences.set('deeplinkUrlPattern', ['/a', '/b']);
  expect(preferences.get('deeplinkUrlPattern')).toEqual(['/a', '/b']);
  await written;
  await preferences.set('pointsName', 'Stars');
  expect(preferences.get('pointsName')).toBe('Stars(s)');
});

test('secrets that an older version left in the open move to the secure store', async () => {
  const plain = memoryStore({ app_cookie: '["a_t=old"]', user_id: '7', isLoggedIn: 'true' });
  const secure = memoryStore({ user_id: '8' });
  const preferences = await AppPreferences.open(plain, secure, userData);
  expect(preferences.get('app_cookie')).toEqual(['a_t=old']);
  expect(preferences.get('user_id')).toBe('8');
  expect(plain.keys()).toEqual(['isLoggedIn']);
});

test('signing out leaves what belongs to the device and its company, nothing of the user', async () => {
  const plain = memoryStore({ c2VhbGVk: '0', randomKeyList: '["x"]', authToken: 'c2VhbGVk' });
  const secure = memoryStore();
  const preferences = await AppPreferences.open(plain, secure, userData);
  const remains = ['baseURL', 'languageCode', 'fcmToken'] as const;
  for (const key of remains) await preferences.set(key, 'kept');
  await preferences.set('budget_access', true);
  await preferences.set('isLoggedIn', true);
  await preferences.set('app_cookie', ['a_t=secret']);
  await preferences.set('userBalancePoints', '250');
  await preferences.set('selected_group_id', 'runners');
  await preferences.set('selected_group_name', 'Runners');
  await preferences.set('groupName', 'Everyone');
  await preferences.set('groupID', 'everyone');

  const cleared = preferences.clearSession();
  expect(preferences.get('isLoggedIn')).toBe(false);
  await cleared;
  expect(plain.keys()).toEqual([...remains, 'budget_access']);
  expect(secure.keys()).toEqual([]);
  expect(userData.clearUserDetails).toHaveBeenCalledOnce();
});

test.each([
  ['a sign-out that was cut short is finished at the next start', { is_signing_out: 'true' }],
  ['a new installation finds nothing of the last one', {}],
])('%s', async (_, remaining) => {
  userData.clearUserDetails.mockClear();
  const secure = memoryStore({ app_cookie: '["a_t=secret"]', user_id: '7' });
  await AppPreferences.open(memoryStore(remaining), secure, userData);
  expect(secure.keys()).toEqual([]);
  expect(userData.clearUserDetails).toHaveBeenCalledOnce();
});

test('settings that an iPhone has not opened yet sign nobody out', async () => {
  userData.listUserDetails.mockResolvedValueOnce([{ employeeUserId: 7 }]);
  const secure = memoryStore({ app_cookie: '["a_t=secret"]' });
  await AppPreferences.open(memoryStore(), secure, userData);
  expect(secure.keys()).toEqual(['app_cookie']);
});
