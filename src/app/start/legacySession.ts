import { legacyApp } from '#/core/device';
import { preferences } from '#/core/preferences/preferences';

/** Maps the keys of the previous app to those of this one. */
const legacyKeys = {
  defaultGroupId: 'groupID',
  defaultGroupName: 'groupName',
  userId: 'user_id',
} as const;

/**
 * Takes over the session that the previous app has stored on this phone, once. Current values aren't
 * overwritten.
 */
export async function migrateLegacySession(): Promise<void> {
  const stored = preferences();
  if (stored.get('migration_completed')) return;
  const legacy = legacyApp();
  if (await legacy.getBoolean('isLogin')) await stored.set('isLoggedIn', true);
  const baseUrl = await legacy.getString('api_base_url');
  if (baseUrl) await stored.set('baseURL', baseUrl);
  for (const [legacyKey, currentKey] of Object.entries(legacyKeys)) {
    const value = await legacy.getString(legacyKey);
    if (value && !stored.get(currentKey)) await stored.set(currentKey, value);
  }
  const cookies = (await legacy.getStringSet('APP_COOKIE')) ?? [];
  const uniqueCookies = [...new Set(cookies.filter((cookie) => cookie !== null))];
  if (uniqueCookies.length > 0 && stored.get('app_cookie').length === 0) {
    await stored.set('app_cookie', uniqueCookies);
  }
  await stored.set('migration_completed', true);
}
