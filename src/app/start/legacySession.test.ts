import { expect, it, vi } from 'vitest';
import { legacyApp } from '#/core/device';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { migrateLegacySession } from './legacySession';

it('takes the older session over once, and nothing that is known already', async () => {
  const remaining: Record<string, unknown> = {
    isLogin: true,
    api_base_url: 'https://acme.teams.morvane.example/chef/',
    defaultGroupId: 'older',
    userId: '42',
    APP_COOKIE: ['a_t=1', null, 'a_t=1'],
  };
  const response = vi.fn(async (key: string) => remaining[key] as never);
  legacyApp.replace({ getBoolean: response, getString: response, getStringSet: response });
  preferences.replace(memoryPreferences());
  await preferences().set('groupID', 'ours');

  await migrateLegacySession();
  const keys = ['isLoggedIn', 'baseURL', 'groupID', 'groupName', 'user_id', 'app_cookie'] as const;
  expect(keys.map((key) => preferences().get(key))).toEqual([
    true,
    remaining.api_base_url,
    'ours',
    '',
    '42',
    ['a_t=1'],
  ]);
  const asked = response.mock.calls.length;
  await migrateLegacySession();
  expect(response).toHaveBeenCalledTimes(asked);
});
