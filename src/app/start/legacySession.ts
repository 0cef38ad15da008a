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
  const storedPreferences = preferences();
  if (storedPreferences.get('migration_completed')) return;
  const legacyValues = legacyApp();
  if (await legacyValues.getBoolean('isLogin')) await storedPreferences.set('isLoggedIn', true);
  const baseUrl = await legacyValues.getString('api_base_url');
  if (baseUrl) await storedPreferences.set('baseURL', baseUrl);
  for (const [legacyKey, currentKey] of Object.entries(legacyKeys)) {
    const value = await legacyValues.getString(legacyKey);
    if (value && !storedPreferences.get(currentKey)) await storedPreferences.set(currentKey, value);
  }
  const cookies = (await legacyValues.getStringSet('APP_COOKIE')) ?? [];
  const uniqueCookies = [...new Set(cookies.filter((cookie) => cookie !== null))];
  if (uniqueCookies.length > 0 && storedPreferences.get('app_cookie').length === 0) {
    await storedPreferences.set('app_cookie', uniqueCookies);
  }
  await storedPreferences.set('migration_completed', true);
}
