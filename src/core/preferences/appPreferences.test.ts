import { expect, test, vi } from 'vitest';
import { memoryStore } from '#/platform/keyValueStore';
import { AppPreferences, memoryPreferences } from './appPreferences';

const userData = {
  listUserDetails: vi.fn(async (): Promise<object[]> => []),
  clearUserDetails: vi.fn(async () => {}),
};

test('a new installation has the default values', () => {
  const preferences = memoryPreferences();
  expect(preferences.get('isLoggedIn')).toBe(false);
  expect(preferences.get('languageCode')).toBe('en');
  expect(preferences.get('is_home_tab_selected')).toBe(true);
  expect(preferences.get('isBudgetEnable')).toBe(true);
  expect(preferences.get('app_cookie')).toEqual([]);
  expect(preferences.get('baseURL')).toMatch(/^https:\/\/.+\/chef\/$/);
});

test('a value can be read before the device has stored it', async () => {
  const preferences = memoryPreferences();
  const writing = preferences.set('deeplinkUrlPattern', ['/a', '/b']);
  expect(preferences.get('deeplinkUrlPattern')).toEqual(['/a', '/b']);
  await writing;
  await preferences.set('pointsName', 'Stars');
  expect(preferences.get('pointsName')).toBe('Stars(s)');
});

test('moves secrets of an older version to the secure store', async () => {
  const plainStore = memoryStore({ app_cookie: '["a_t=old"]', user_id: '7', isLoggedIn: 'true' });
  const secure = memoryStore({ user_id: '8' });
  const preferences = await AppPreferences.open(plainStore, secure, userData);
  expect(preferences.get('app_cookie')).toEqual(['a_t=old']);
  expect(preferences.get('user_id')).toBe('8');
  expect(plainStore.keys()).toEqual(['isLoggedIn']);
});

test('signing out deletes the data of the user, but not of the device and company', async () => {
  const plainStore = memoryStore({ c2VhbGVk: '0', randomKeyList: '["x"]', authToken: 'c2VhbGVk' });
  const secure = memoryStore();
  const preferences = await AppPreferences.open(plainStore, secure, userData);
  const keptKeys = ['baseURL', 'languageCode', 'fcmToken'] as const;
  for (const key of keptKeys) await preferences.set(key, 'kept');
  await preferences.set('budget_access', true);
  await preferences.set('isLoggedIn', true);
  await preferences.set('app_cookie', ['a_t=secret']);
  await preferences.set('userBalancePoints', '250');
  await preferences.set('selected_group_id', 'runners');
  await preferences.set('selected_group_name', 'Runners');
  await preferences.set('groupName', 'Everyone');
  await preferences.set('groupID', 'everyone');

  const sessionCleared = preferences.clearSession();
  expect(preferences.get('isLoggedIn')).toBe(false);
  await sessionCleared;
  expect(plainStore.keys()).toEqual([...keptKeys, 'budget_access']);
  expect(secure.keys()).toEqual([]);
  expect(userData.clearUserDetails).toHaveBeenCalledOnce();
});

test.each([
  ['completes an interrupted sign-out at the next start', { is_signing_out: 'true' }],
  ['deletes the secrets of a previous installation', {}],
])('%s', async (_, remainingKeys) => {
  userData.clearUserDetails.mockClear();
  const secure = memoryStore({ app_cookie: '["a_t=secret"]', user_id: '7' });
  await AppPreferences.open(memoryStore(remainingKeys), secure, userData);
  expect(secure.keys()).toEqual([]);
  expect(userData.clearUserDetails).toHaveBeenCalledOnce();
});

test('does not sign the user out while iOS can’t read the settings yet', async () => {
  userData.listUserDetails.mockResolvedValueOnce([{ employeeUserId: 7 }]);
  const secure = memoryStore({ app_cookie: '["a_t=secret"]' });
  await AppPreferences.open(memoryStore(), secure, userData);
  expect(secure.keys()).toEqual(['app_cookie']);
});
