import { expect, it, vi } from 'vitest';
import { olderApp } from '#/core/device';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { migrateOlderSession } from './olderSession';

it('takes the older session over once, and nothing that is known already', async () => {
  const left: Record<string, unknown> = {
    isLogin: true,
    api_base_url: 'https://acme.teams.morvane.example/chef/',
    defaultGroupId: 'older',
    userId: '42',
    APP_COOKIE: ['a_t=1', null, 'a_t=1'],
  };
  const answer = vi.fn(async (key: string) => left[key] as never);
  olderApp.replace({ getBoolean: answer, getString: answer, getStringSet: answer });
  preferences.replace(memoryPreferences());
  await preferences().set('groupID', 'ours');

  await migrateOlderSession();
  const keys = ['isLoggedIn', 'baseURL', 'groupID', 'groupName', 'user_id', 'app_cookie'] as const;
  expect(keys.map((key) => preferences().get(key))).toEqual([
    true,
    left.api_base_url,
    'ours',
    '',
    '42',
    ['a_t=1'],
  ]);
  const asked = answer.mock.calls.length;
  await migrateOlderSession();
  expect(answer).toHaveBeenCalledTimes(asked);
});
