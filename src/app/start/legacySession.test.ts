import { expect, it, vi } from 'vitest';
import { legacyApp } from '#/core/device';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { migrateLegacySession } from './legacySession';

it('migrates the session of the previous app once, without overwriting current values', async () => {
  const legacyValues: Record<string, unknown> = {
    isLogin: true,
    api_base_url: 'https://acme.teams.morvane.example/chef/',
    defaultGroupId: 'older',
    userId: '42',
    APP_COOKIE: ['a_t=1', null, 'a_t=1'],
  };
  const readValue = vi.fn(async (key: string) => legacyValues[key] as never);
  legacyApp.replace({ getBoolean: readValue, getString: readValue, getStringSet: readValue });
  preferences.replace(memoryPreferences());
  await preferences().set('groupID', 'ours');

  await migrateLegacySession();
  const keys = ['isLoggedIn', 'baseURL', 'groupID', 'groupName', 'user_id', 'app_cookie'] as const;
  expect(keys.map((key) => preferences().get(key))).toEqual([
    true,
    legacyValues.api_base_url,
    'ours',
    '',
    '42',
    ['a_t=1'],
  ]);
  const callCount = readValue.mock.calls.length;
  await migrateLegacySession();
  expect(readValue).toHaveBeenCalledTimes(callCount);
});
